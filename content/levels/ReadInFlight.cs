namespace GameContent;

/// <summary>
/// Numbers painted on the ground are read from above. Each shrinks away before it comes behind the one that counts the
/// metres. Around a vehicle that has come down they would be bare white fields, and are gone.
/// </summary>
internal sealed class ReadInFlight : Component
{
    /// <summary>Of the picture, from below: there the metres are counted.</summary>
    private const float Top = 0.25f;

    /// <summary>Metres from the middle of a number to the edge that is nearer.</summary>
    private const float Half = 4.2f;

    /// <summary>Of its size, a second.</summary>
    private const float Rate = 6;

    private MeshRenderer[] _parts = [];
    private Vector3[] _middles = [];
    private float[] _sizes = [];

    protected override void OnFirstFrame()
    {
        _parts = [.. AllBelow<MeshRenderer>()];
        _middles = Array.ConvertAll(_parts, static part => part.Mesh!.Bounds.Center);
        _sizes = Array.ConvertAll(_parts, static _ => 1f);
    }

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var (flies, isRead) = (vehicle is { afterJump: true }, vehicle is not { afterJump: true, braking: true });
        // The first are the lines across the way.
        for (var i = 0; i < _parts.Length; i++)
        {
            if (i > 0 && (flies || _sizes[i] < 1))
                Resize(i, flies && IsLow(_middles[i]) ? 0 : 1);
            _parts[i].Enabled = isRead && _sizes[i] > 0;
        }
    }

    private bool IsLow(Vector3 middle) =>
        Camera.Main is { } camera && camera.WorldToViewport(Transform.ToWorld(middle - new Vector3(0, 0, Half))) is var seen && (seen.Z <= 0 || seen.Y < Top);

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
