namespace Game;

/// <summary>What a board shows around an advertisement of one shape.</summary>
public sealed class PlacementContent
{
    /// <summary>Serves for a shape that nothing was made for.</summary>
    public bool useAsDefault;

    public GoogleImmersiveAdsPlacementAspectRatio placementAspectRatio = new() { width = 6, height = 5 };
    public SceneObject?[] content = [];

    private bool? currentState;

    public void SetState(bool state)
    {
        if (currentState == state)
            return;
        currentState = state;
        foreach (var part in content)
            part.OrNone()?.SetActive(state);
    }

    /// <summary>Made for this shape.</summary>
    public bool Suits(float aspectRatio)
    {
        var own = placementAspectRatio.AspectRatio;
        return Math.Abs(own - aspectRatio) < Math.Max(1e-6f * Math.Max(Math.Abs(own), Math.Abs(aspectRatio)), 8 * float.Epsilon);
    }
}
