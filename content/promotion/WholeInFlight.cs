namespace GameContent;

/// <summary>
/// A board that a flight passes goes before the picture's edge cuts it: half of a word would be the largest thing in sight.
/// </summary>
internal sealed class WholeInFlight : Component
{
    /// <summary>Of the picture's width, what may be cut.</summary>
    private const float Cut = 0.03f;

    /// <summary>Of its size, a second.</summary>
    private const float Rate = 6;

    /// <summary>Metres from its middle to each side.</summary>
    public float half;

    private float _seen = 1;

    protected override void LateStep()
    {
        var wanted = NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false } && IsCut() ? 0 : 1;
        if (_seen == wanted)
            return;
        _seen = Maths.MoveTowards(_seen, wanted, Rate * Time.RealDelta);
        Transform.LocalScale = new Vector3(_seen);
    }

    private bool IsCut()
    {
        if (Camera.Main is not { } camera || Transform.Parent is not { } foot)
            return false;
        var left = camera.WorldToViewport(foot.ToWorld(new Vector3(-half, 0, 0)));
        var right = camera.WorldToViewport(foot.ToWorld(new Vector3(half, 0, 0)));
        return left.Z <= 0 || right.Z <= 0 || Math.Min(left.X, right.X) < -Cut || Math.Max(left.X, right.X) > 1 + Cut;
    }
}
