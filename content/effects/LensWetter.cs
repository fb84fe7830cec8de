namespace GameContent;

/// <summary>Wets the camera lens as soon as it is switched on.</summary>
internal sealed class LensWetter : Component
{
    protected override void OnFirstFrame() => Search.First<LensDrops>()?.drops.Enabled = true;
}
