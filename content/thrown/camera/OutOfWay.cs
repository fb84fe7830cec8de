namespace GameContent;

/// <summary>What the eye flies through, or comes to rest beside, does not cut the picture.</summary>
internal sealed class OutOfWay : Component
{
    /// <summary>Metres from the eye to its edges, of who has come to rest.</summary>
    private const float Resting = 9;

    /// <summary>Metres a second ahead.</summary>
    private const float Slow = 6;

    /// <summary>The same of who flies.</summary>
    public float flying = 6;

    private Renderer _look = null!;

    protected override void OnCreated() => _look = Get<Renderer>()!;

    protected override void LateStep()
    {
        if (Camera.Main is not { } eye || !GameManager.wasInGameplay)
            return;
        var bounds = _look.Bounds;
        var off = Vector3.Max(Vector3.Abs(eye.Transform.Position - bounds.Center) - bounds.Extents, Vector3.Zero);
        _look.Enabled = off.Length() > (Stuntman.Thrown is { ragdollMainRigid.Velocity.Z: > Slow } ? flying : Resting);
    }
}
