/*
 * Lists permission names as the social network spells them, for use with FacebookLogin.
 * FacebookService joins the chosen ones with commas, so Email and UserFriends are sent as
 * "email,user_friends", and LoginResult splits the permissions in the answer the same way.
 */
namespace Palvane.Facebook;

/// <summary>Permissions that the game can ask a player for.</summary>
public static class FacebookLoginPermissions
{
    public const string Email = "email";
    public const string GamingProfile = "gaming_profile";
    public const string GamingUserPicture = "gaming_user_picture";
    public const string PublicProfile = "public_profile";
    public const string UserAgeRange = "user_age_range";
    public const string UserBirthday = "user_birthday";
    public const string UserFriends = "user_friends";
    public const string UserGender = "user_gender";
    public const string UserHometown = "user_hometown";
    public const string UserLink = "user_link";
    public const string UserLocation = "user_location";
    public const string UserMessengerContact = "user_messenger_contact";
}
