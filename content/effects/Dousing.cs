namespace GameContent;

/// <summary>Wets the camera lens as soon as it is switched on.</summary>
internal sealed class Dousing : Component
{
    protected override void OnFirstFrame() => Search.First<Drying>()?.drops.Enabled = true;
}
