namespace GameContent;

/// <summary>
/// Shrinks a billboard beside the course before the edge of the screen cuts it off during a flight. Otherwise half a word on the billboard
/// would be the largest thing on the screen.
/// </summary>
internal sealed class HiddenWhenCut : Component
{
    /// <summary>How much of the billboard may be cut off, as a fraction of the screen's width.</summary>
    private const float MaxCutShare = 0.03f;

    /// <summary>How fast the billboard shrinks and grows, as a fraction of its size per second.</summary>
    private const float ShrinkRate = 6;

    /// <summary>Half the width of the billboard, in metres.</summary>
    public float half;

    private float _scale = 1;

    protected override void LateStep()
    {
        var wanted = NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false } && IsCut() ? 0 : 1;
        if (_scale == wanted)
            return;
        _scale = Maths.MoveTowards(_scale, wanted, ShrinkRate * Time.RealDelta);
        Transform.LocalScale = new Vector3(_scale);
    }

    private bool IsCut()
    {
        if (Camera.Main is not { } camera || Transform.Parent is not { } foot)
            return false;
        var left = camera.WorldToViewport(foot.ToWorld(new Vector3(-half, 0, 0)));
        var right = camera.WorldToViewport(foot.ToWorld(new Vector3(half, 0, 0)));
        return left.Z <= 0 || right.Z <= 0 || Math.Min(left.X, right.X) < -MaxCutShare || Math.Max(left.X, right.X) > 1 + MaxCutShare;
    }
}
