namespace Game;

/// <summary>The frame around an ad of one shape.</summary>
public sealed class PlacementContent
{
    /// <summary>Whether this frame is used for ad shapes that have no frame of their own.</summary>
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

    /// <summary>Whether this frame was made for ads of the given shape.</summary>
    public bool Suits(float aspectRatio)
    {
        var own = placementAspectRatio.AspectRatio;
        return Math.Abs(own - aspectRatio) < Math.Max(1e-6f * Math.Max(Math.Abs(own), Math.Abs(aspectRatio)), 8 * float.Epsilon);
    }
}
