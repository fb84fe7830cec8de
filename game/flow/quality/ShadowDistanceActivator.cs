namespace Game;

/// <summary>Enables distant shadows from the start of a level.</summary>
public sealed class ShadowDistanceActivator : Component
{
    protected override void OnFirstFrame() => Search.First<ShadowDistanceController>()?.Enable();
}
