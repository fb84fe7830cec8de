namespace GameContent;

/// <summary>Shows drops on the camera lens as soon as this component runs for the first time.</summary>
internal sealed class LensWetter : Component
{
    protected override void OnFirstFrame() => Search.First<LensDrops>()?.drops.Enabled = true;
}
