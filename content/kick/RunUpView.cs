namespace GameContent;

/// <summary>
/// While he takes his run at a ball there is nothing to do but to watch him: he is seen from beyond the ball, with his face.
/// From the kick on the picture is the one from behind him again, in which the ball is bent.
/// </summary>
internal sealed class RunUpView : Component
{
    /// <summary>From his feet.</summary>
    private static readonly Shot Comes = new(new(-0.2f, 1.2f, 4.3f), new(-0.16f, 0.8f, 0), 48, 7);

    // Seconds after the finger has let go: the pictures change as he kicks.
    private const float From = 0.12f, Until = Kicker.Meets - 0.05f;

    public Camera lens = null!;

    private (Vector3 Place, Quaternion Turn) _rest;
    private float _time;

    protected override void OnCreated() => _rest = (lens.Transform.LocalPosition, lens.Transform.LocalRotation);

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || _time >= Until || StartingPlayerLocation.Instance.OrNone() is not { } start)
            return;
        _time += Time.Delta;
        if (_time >= Until)
        {
            (lens.Transform.LocalPosition, lens.Transform.LocalRotation) = _rest;
            lens.Zoom = 1;
            return;
        }
        if (_time < From)
            return;
        lens.Transform.SetPose(start.Transform.Position + Comes.Eye, Comes.Rotation);
        lens.Zoom = lens.ZoomTo(Comes.View);
    }
}
