using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Translates what the driver says in the tutorial. Must be added before the tutorial, which shows its first message as soon as the scene
/// begins.
/// </summary>
internal sealed class DriverAdvice : Component
{
    /// <summary>Text keys of the driver's message in each step of the tutorial.</summary>
    private static readonly string[] Messages =
    [
        "driver_welcome",
        "driver_gift",
        "driver_buy_wagon",
        "driver_hopper",
        "driver_second_wagon",
        "driver_heavy_load",
        "driver_level_1",
        "driver_level_2",
        "driver_level_3",
        "driver_low_speed",
        "driver_flatcar",
    ];

    /// <summary>Text keys of the button below each message, or empty for none.</summary>
    private static readonly string[] Buttons =
    [
        "driver_ok",
        "driver_get_100",
        "",
        "",
        "",
        "",
        "driver_next_level",
        "driver_next_level",
        "driver_next_level",
        "",
        "",
    ];

    // The translations are not loaded yet while the scene is built.
    protected override void OnFirstFrame()
    {
        var tutorial = Get<TrainGameTutorial>()!;
        Translate(tutorial.tutorialStepsMessage, Messages);
        Translate(tutorial.tutorialStepsButtonTxt, Buttons);
    }

    private static void Translate(string[] texts, string[] keys)
    {
        for (var i = 0; i < texts.Length; i++)
            texts[i] = LocalizeString.GetLocalize(keys[i], texts[i]);
    }
}
