namespace GameContent;

/// <summary>
/// From a crash on it is gone where it would stand behind who is thrown out, or comes down on the roof: he flies before the free
/// sky.
/// </summary>
internal sealed class FreeSky : Component
{
    // Where he is seen, in shares of the picture from its lower left corner.
    private static readonly Vector2 From = new(0.1f, 0.57f);
    private static readonly Vector2 To = new(0.53f, 0.82f);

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
            _closeups.OrNone() is not { Now: Moment.Crash or Moment.SpinOut or Moment.Miss }
            || Camera.Main is not { } camera
            || !IsThere(camera, _looks[0].Bounds)
        )
            return;
        foreach (var look in _looks)
            look.OrNone()?.Enabled = false;
        Enabled = false;
    }

    private static bool IsThere(Camera camera, Bounds thing)
    {
        var middle = camera.WorldToViewport(thing.Center);
        if (middle.Z <= 0)
            return false;
        var high = 2 * camera.HalfHeight() * middle.Z;
        var half = new Vector2(Math.Max(thing.Extents.X, thing.Extents.Z) / camera.Aspect, thing.Extents.Y) / high;
        return middle.X + half.X > From.X && middle.X - half.X < To.X && middle.Y + half.Y > From.Y && middle.Y - half.Y < To.Y;
    }
}
