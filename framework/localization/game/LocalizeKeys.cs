/*
 * Holds pairs of constants: a _Key for the translation lookup and a _Default to show when the
 * lookup finds nothing. The pairs suit LocalizeString.GetLocalize, and none of the defaults has a
 * placeholder for values. As constants they are compiled into the assemblies that use them, so
 * those must be rebuilt after a change.
 */
namespace Utils.Localizations;

/// <summary>Translation keys of the game, each with an English text for missing translations.</summary>
public static class LocalizeKeys
{
    public const string FreeCoins_Key = "free_coins";
    public const string FreeCoins_Default = "FREE COINS READY! Come and grab your offline earnings.";

    public const string CarUnlocked_Key = "car_unlocked";
    public const string CarUnlocked_Default = "NEW CAR UNLOCKED. Check how far it can jump!";

    /// <summary>
    /// The key's text does not always follow the constant's name, so search the translations for
    /// the value, here "vehicle_unlocked_jump".
    /// </summary>
    public const string VehicleJumpUnlocked_Key = "vehicle_unlocked_jump";
    public const string VehicleJumpUnlocked_Default = "NEW VEHICLE UNLOCKED. Check how far it can jump!";

    public const string SkinUnlocked_Key = "skin_unlocked";
    public const string SkinUnlocked_Default = "NEW SKIN UNLOCKED. Check how far it can fly!";

    public const string DrawUnlocked_Key = "draw_mode_unlocked";
    public const string DrawUnlocked_Default = "DRAW MODE UNLOCKED. Have fun with drawing the ramp!";

    public const string SlingshotUnlocked_Key = "slingshot_mode_unlocked";
    public const string SlingshotUnlocked_Default = "SLINGSHOT MODE UNLOCKED. Have fun with the slingshot!";

    public const string FortuneWheelUnlocked_Key = "fortune_wheel_ready";
    public const string FortuneWheelUnlocked_Default = "FREE SPIN READY. Is it your Lucky Day?";

    public const string Sorry_Key = "sorry";
    public const string Sorry_Default = "Sorry";

    /// <summary>
    /// LocalizeString treats a result equal to the key as missing, and the comparison is
    /// case-sensitive. A translation spelled exactly "ok" therefore shows the default "Ok".
    /// </summary>
    public const string Ok_Key = "ok";
    public const string Ok_Default = "Ok";

    public const string WatchWholeVideo_Key = "watch_whole_video";
    public const string WatchWholeVideo_Default = "You need to watch whole video";

    public const string NoVideo_Key = "no_video";
    public const string NoVideo_Default = "No video at the moment. Please try again.";

    /// <summary>
    /// A separate entry from the longer vehicle text, so the two are translated independently.
    /// </summary>
    public const string VehicleJumpUnlockedShort_Key = "vehicle_unlocked_jump_short";
    public const string VehicleJumpUnlockedShort_Default = "NEW VEHICLE UNLOCKED!";

    public const string Congratulations_Key = "congratulations";
    public const string Congratulations_Default = "CONGRATULATIONS!";
}
