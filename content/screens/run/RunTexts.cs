namespace GameContent;

/// <summary>Decides which texts are shown during a run, so that none covers another.</summary>
internal static class RunTexts
{
    /// <summary>Between the coins and the level. The target and things that break are never behind this place.</summary>
    public static readonly Place Crest = Place.Top(0, 18, 440, 166).Around(0.5f, 0.5f);

    /// <summary>Between the gauges and the skip button. The view below stays free.</summary>
    public static readonly Place Top = Place.Top(0, 172, 490, 166).Around(0.5f, 0.5f);

    private static (RunText Text, long Frame) _crest;
    private static (RunText Text, long Frame) _top;
    private static (RunText Text, long Frame) _middle;
    private static (RunText Text, long Frame) _bottom;

    /// <summary>Whether a text may be shown now. It must ask in each frame in which it wants to be seen.</summary>
    public static bool HasRoom(RunText text)
    {
        if (text == RunText.Apart)
            return true;
        ref var place = ref PlaceOf(text);
        // A text that didn't ask in the last frame is gone.
        if (place.Text > text && Time.Frame - place.Frame is 0 or 1)
            return false;
        place = (text, Time.Frame);
        return true;
    }

    /// <summary>Whether the text is shown now.</summary>
    public static bool IsShown(RunText text) => PlaceOf(text) is var place && place.Text == text && Time.Frame - place.Frame is 0 or 1;

    private static ref (RunText Text, long Frame) PlaceOf(RunText text) =>
        ref text <= RunText.Score
            ? ref _crest
            : ref text <= RunText.Payment ? ref _top : ref text <= RunText.Title ? ref _middle : ref _bottom;
}
