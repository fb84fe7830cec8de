namespace GameContent;

/// <summary>Before the race: words stand above the vehicles to choose from, or where those would be.</summary>
internal sealed class AboveVehicles : Component
{
    /// <summary>With fewer there is nothing to choose before the race.</summary>
    private const int Fewest = 3;

    /// <summary>Lower where there is nothing.</summary>
    private const float Lower = 370;

    public static bool AreShown => CarTypeController.Instance is { AvailableCarTypes.Length: >= Fewest };

    protected override void FrameStep() => Object.Rect.AnchoredPosition = new Vector2(0, AreShown ? 0 : -Lower);
}
