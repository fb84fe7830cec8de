namespace GameContent;

/// <summary>Places the prompt that asks the player to start the race: above the vehicle buttons, or lower if there are none.</summary>
internal sealed class StartPromptPlace : Component
{
    /// <summary>
    /// The vehicle buttons are shown if there are at least this many vehicles. With fewer, there is nothing to choose before the race.
    /// </summary>
    private const int MinVehicles = 3;

    /// <summary>How much lower the prompt is when there are no vehicle buttons, in pixels.</summary>
    private const float LowerBy = 370;

    public static bool AreShown => CarTypeController.Instance is { AvailableCarTypes.Length: >= MinVehicles };

    protected override void FrameStep() => Object.Rect.AnchoredPosition = new Vector2(0, AreShown ? 0 : -LowerBy);
}
