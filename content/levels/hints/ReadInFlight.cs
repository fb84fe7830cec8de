namespace GameContent;

/// <summary>
/// Distance numbers that are painted on the ground and read from the air. Before the metre counter or the vehicle would cover a number, the
/// number shrinks and disappears. After the landing all numbers are hidden, because they look like white patches from close up.
/// </summary>
internal sealed class ReadInFlight : Component
{
    /// <summary>Upper edge of the metre counter, as a fraction of the frame's height from the bottom.</summary>
    private const float CounterTop = 0.25f;

    /// <summary>Half the length of a painted number on the ground, in metres.</summary>
    private const float HalfLength = 4.2f;

    /// <summary>Share of the vehicle's bounding box on the screen that the vehicle really fills.</summary>
    private const float FilledShare = 0.9f;

    /// <summary>How fast a painted number shrinks and grows, as a fraction of its full size per second.</summary>
    private const float ResizeRate = 6;

    private MeshRenderer[] _parts = [];
    private Vector3[] _middles = [];
    private float[] _sizes = [];
    private RunView? _view;

    protected override void OnFirstFrame()
    {
        _parts = [.. AllBelow<MeshRenderer>()];
        _middles = Array.ConvertAll(_parts, static part => part.Mesh!.Bounds.Center);
        _sizes = Array.ConvertAll(_parts, static _ => 1f);
        _view = CameraMove.Instance?.Get<RunView>();
    }

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var flies = vehicle is { afterJump: true };
        var isRead = vehicle is not { afterJump: true, braking: true };
        var hidden =
            flies && Camera.Main is { } camera && _view.OrNone() is { Drives: true } view
                ? VehicleOutline.InPicture(camera, vehicle!.Transform, view.Seen)
                : default;
        // The first mesh has the lines across the course, which are never hidden.
        for (var i = 0; i < _parts.Length; i++)
        {
            if (i > 0 && (flies || _sizes[i] < 1))
                Resize(i, flies && (IsBehindCounter(_middles[i]) || IsBehindVehicle(_parts[i].Mesh!.Bounds, hidden)) ? 0 : 1);
            _parts[i].Enabled = isRead && _sizes[i] > 0;
        }
    }

    private bool IsBehindCounter(Vector3 middle) =>
        Camera.Main is { } camera
        && camera.WorldToViewport(Transform.ToWorld(middle - new Vector3(0, 0, HalfLength))) is var seen
        && (seen.Z <= 0 || seen.Y < CounterTop);

    private bool IsBehindVehicle(Bounds number, (Vector2 Low, Vector2 High) vehicle)
    {
        var middle = (vehicle.Low + vehicle.High) / 2;
        var half = (vehicle.High - vehicle.Low) / 2 * FilledShare;
        if (half.X <= 0 || Camera.Main is not { } camera)
            return false;
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            var seen = camera.WorldToViewport(
                Transform.ToWorld(number.Center + number.Extents * new Vector3((corner & 1) * 2 - 1, 0, (corner & 2) - 1))
            );
            if (seen.Z <= 0)
                return true;
            low = Vector2.Min(low, new(seen.X, seen.Y));
            high = Vector2.Max(high, new(seen.X, seen.Y));
        }
        return low.X < middle.X + half.X && high.X > middle.X - half.X && low.Y < middle.Y + half.Y && high.Y > middle.Y - half.Y;
    }

    private void Resize(int number, float wanted)
    {
        var size = Maths.MoveTowards(_sizes[number], wanted, ResizeRate * Time.Delta);
        if (size == _sizes[number])
            return;
        _sizes[number] = size;
        var part = _parts[number].Transform;
        part.LocalScale = new Vector3(size, 1, size);
        part.LocalPosition = _middles[number] with { Y = 0 } * (1 - size);
    }
}
