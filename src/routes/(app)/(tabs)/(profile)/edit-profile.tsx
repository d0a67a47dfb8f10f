export { EditProfileScreen as default } from '#/features/consumers/profile/edit-profile-screen';
