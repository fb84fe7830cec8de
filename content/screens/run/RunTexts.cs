namespace GameContent;

/// <summary>Tells the texts of a run whether there is room for them, so that none lies over another.</summary>
internal static class RunTexts
{
    /// <summary>Between the coins and the level: nothing of what is smashed, nor the target, is ever behind it.</summary>
    public static readonly Place Crest = Place.Top(0, 18, 440, 166).Around(0.5f, 0.5f);

    /// <summary>Between the gauges and the way out. Below it the view is free.</summary>
    public static readonly Place Top = Place.Top(0, 172, 490, 166).Around(0.5f, 0.5f);

    private static (RunText Text, long Frame) _crest;
    private static (RunText Text, long Frame) _top;
    private static (RunText Text, long Frame) _middle;
    private static (RunText Text, long Frame) _bottom;

    /// <summary>Asked in each frame in which the text would be seen.</summary>
    public static bool HasRoom(RunText text)
    {
        if (text == RunText.Apart)
            return true;
        ref var place = ref PlaceOf(text);
        // Who has not asked since the last frame has left.
        if (place.Text > text && Time.Frame - place.Frame is 0 or 1)
            return false;
        place = (text, Time.Frame);
        return true;
    }

    /// <summary>It is seen now.</summary>
    public static bool IsTold(RunText text) => PlaceOf(text) is var place && place.Text == text && Time.Frame - place.Frame is 0 or 1;

    private static ref (RunText Text, long Frame) PlaceOf(RunText text) =>
        ref text <= RunText.Score
            ? ref _crest
            : ref text <= RunText.Blow ? ref _top : ref text <= RunText.Title ? ref _middle : ref _bottom;
}
