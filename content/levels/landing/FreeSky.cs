namespace GameContent;

/// <summary>
/// Hides the object with this component after a crash if it would appear behind the thrown driver or behind things that the crash has
/// thrown up. They are easier to see against the open sky.
/// </summary>
internal sealed class FreeSky : Component
{
    /// <summary>Lower left corner of the part of the sky that must stay free, as fractions of the frame's size.</summary>
    private static readonly Vector2 FreeFrom = new(0.1f, 0.57f);

    /// <summary>Upper right corner of the part of the sky that must stay free, as fractions of the frame's size.</summary>
    private static readonly Vector2 FreeTo = new(0.53f, 0.82f);

    private Closeups? _closeups;
    private Renderer[] _looks = [];

    protected override void OnFirstFrame()
    {
        _closeups = CameraMove.Instance?.Get<Closeups>();
        _looks = [.. AllBelow<Renderer>()];
    }

    protected override void LateStep()
    {
        if (
            _closeups.OrNone() is not { Now: Moment.Crash or Moment.Landing or Moment.Miss }
            || Camera.Main is not { } camera
            || !CoversFreeArea(camera, _looks[0].Bounds)
        )
            return;
        foreach (var look in _looks)
            look.OrNone()?.Enabled = false;
        Enabled = false;
    }

    private static bool CoversFreeArea(Camera camera, Bounds thing)
    {
        var middle = camera.WorldToViewport(thing.Center);
        if (middle.Z <= 0)
            return false;
        var frameHeight = 2 * camera.HalfHeight() * middle.Z;
        var half = new Vector2(Math.Max(thing.Extents.X, thing.Extents.Z) / camera.Aspect, thing.Extents.Y) / frameHeight;
        return middle.X + half.X > FreeFrom.X
            && middle.X - half.X < FreeTo.X
            && middle.Y + half.Y > FreeFrom.Y
            && middle.Y - half.Y < FreeTo.Y;
    }
}
