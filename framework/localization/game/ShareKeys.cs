/*
 * Supplies a random translation key together with its English default for share titles, share
 * messages and notifications. Each public method hands its pair of arrays to Pick, which uses one
 * index for both. LocalizeString then looks the key up and falls back to the default.
 */
namespace Utils.Localizations;

/// <summary>Texts for shares and notifications, selected at random. The key and the English text have the same index.</summary>
public static class ShareKeys
{
    public static readonly string[] ShareTitle_Keys = ["play_now", "download_now"];
    public static readonly string[] ShareTitle_Defaults = ["Play now", "Download now"];

    public static readonly string[] ShareMessages_Keys = ["try_not_to_crash", "how_far_can_you_jump", "break_the_wall"];
    public static readonly string[] ShareMessages_Defaults = ["Try not to crash", "How far can you jump?", "Break the wall with the car"];

    /// <summary>
    /// A new message needs an entry at the same position in both arrays, or keys and defaults no
    /// longer match.
    /// </summary>
    public static readonly string[] NotificationMessages_Keys = ["notification_msg_1", "notification_msg_2"];
    public static readonly string[] NotificationMessages_Defaults =
    [
        "Want to show your unique driving skills? Try the game now!",
        "Time to beat one more record. Hop in!",
    ];

    public static void GetRandomShareTitle(out string key, out string defaultText) =>
        Pick(ShareTitle_Keys, ShareTitle_Defaults, out key, out defaultText);

    public static void GetRandomShareKey(out string key, out string defaultText) =>
        Pick(ShareMessages_Keys, ShareMessages_Defaults, out key, out defaultText);

    public static void GetRandomNotificationMessage(out string key, out string defaultText) =>
        Pick(NotificationMessages_Keys, NotificationMessages_Defaults, out key, out defaultText);

    private static void Pick(string[] keys, string[] defaults, out string key, out string defaultText)
    {
        // The range comes from the keys alone, so defaults must be at least as long. For the
        // titles, index 1 gives "download_now" with "Download now".
        var index = Chance.Range(0, keys.Length);
        key = keys[index];
        defaultText = defaults[index];
    }
}
