namespace GameContent;

/// <summary>Decides which texts are shown during a run, so that they don't cover each other.</summary>
internal static class RunTexts
{
    /// <summary>The place between the coins and the level number. Texts there never cover the target or breaking things.</summary>
    public static readonly Place Crest = Place.Top(0, 18, 440, 166).Around(0.5f, 0.5f);

    /// <summary>The place between the gauges and the skip button. The view below it stays clear.</summary>
    public static readonly Place Top = Place.Top(0, 172, 490, 166).Around(0.5f, 0.5f);

    private static (RunText Text, long Frame) _crest;
    private static (RunText Text, long Frame) _top;
    private static (RunText Text, long Frame) _middle;
    private static (RunText Text, long Frame) _bottom;

    /// <summary>
    /// Whether a text may be shown now. Must be called in each frame in which the text wants to be visible.
    /// </summary>
    public static bool HasRoom(RunText text)
    {
        if (text == RunText.Apart)
            return true;
        ref var place = ref PlaceOf(text);
        // A text for which this method wasn't called in the last frame no longer counts as shown.
        if (place.Text > text && Time.Frame - place.Frame is 0 or 1)
            return false;
        place = (text, Time.Frame);
        return true;
    }

    public static bool IsShown(RunText text) => PlaceOf(text) is var place && place.Text == text && Time.Frame - place.Frame is 0 or 1;

    private static ref (RunText Text, long Frame) PlaceOf(RunText text) =>
        ref text <= RunText.Score
            ? ref _crest
            : ref text <= RunText.Payment ? ref _top : ref text <= RunText.Title ? ref _middle : ref _bottom;
}
