namespace Game;

/// <summary>Social networks on which the game has a page. The names are part of remote keys.</summary>
public enum SocialTypeEnum
{
    NONE = -1,
    FACEBOOK = 0,
    TWITTER = 1,
    YOUTUBE = 2,
    INSTAGRAM = 3,
    TUMBLR = 4,
    WEIBO = 5,
    DISCORD = 6,
}
