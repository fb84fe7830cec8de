namespace Game;

/// <summary>A level that wants far shadows from its beginning.</summary>
public sealed class ShadowDistanceActivator : Component
{
    protected override void OnFirstFrame() => Search.First<ShadowDistanceController>()?.Enable();
}
