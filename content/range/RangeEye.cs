namespace GameContent;

/// <summary>Stands behind the weapon, and goes nearer when the shot has fallen.</summary>
internal sealed class RangeEye : Component
{
    private static readonly Vector3 BehindWeapon = new(-6.5f, 6, -12.5f);
    private static readonly Vector3 InFlight = new(-4.5f, 3, -8);

    /// <summary>Over the tower, behind which the winner may lie.</summary>
    private static readonly Vector3 AfterHit = new(-4, 7.5f, -5.5f);

    private YardCamera _camera = null!;

    protected override void OnCreated()
    {
        _camera = Get<YardCamera>()!;
        _camera.offset = BehindWeapon;
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is { physicRagdollEnabled: true })
            _camera.offset = Maths.Lerp(_camera.offset, GameManager.win ? AfterHit : InFlight, Time.Delta * 1.5f);
    }
}
