namespace GameContent;

/// <summary>
/// Numbers painted on the ground are read from above. Each shrinks away before it comes behind the one that counts the
/// metres, and where the vehicle would hide a figure of it. Around a vehicle that has come down they would be bare white fields,
/// and are gone.
/// </summary>
internal sealed class ReadInFlight : Component
{
    /// <summary>Of the picture, from below: there the metres are counted.</summary>
    private const float Top = 0.25f;

    /// <summary>Metres from the middle of a number to the edge that is nearer.</summary>
    private const float Half = 4.2f;

    /// <summary>Of the box around a vehicle, what it fills.</summary>
    private const float Filled = 0.9f;

    /// <summary>Of its size, a second.</summary>
    private const float Rate = 6;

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
        // The first are the lines across the way.
        for (var i = 0; i < _parts.Length; i++)
        {
            if (i > 0 && (flies || _sizes[i] < 1))
                Resize(i, flies && (IsLow(_middles[i]) || IsCut(_parts[i].Mesh!.Bounds, hidden)) ? 0 : 1);
            _parts[i].Enabled = isRead && _sizes[i] > 0;
        }
    }

    private bool IsLow(Vector3 middle) =>
        Camera.Main is { } camera
        && camera.WorldToViewport(Transform.ToWorld(middle - new Vector3(0, 0, Half))) is var seen
        && (seen.Z <= 0 || seen.Y < Top);

    private bool IsCut(Bounds number, (Vector2 Low, Vector2 High) vehicle)
    {
        var middle = (vehicle.Low + vehicle.High) / 2;
        var half = (vehicle.High - vehicle.Low) / 2 * Filled;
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
        var size = Maths.MoveTowards(_sizes[number], wanted, Rate * Time.Delta);
        if (size == _sizes[number])
            return;
        _sizes[number] = size;
        var part = _parts[number].Transform;
        (part.LocalScale, part.LocalPosition) = (new Vector3(size, 1, size), _middles[number] with { Y = 0 } * (1 - size));
    }
}
