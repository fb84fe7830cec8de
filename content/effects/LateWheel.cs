namespace GameContent;

/// <summary>A wheel that comes after the vehicle: it passes its tail, and falls over like a coin before the eye.</summary>
internal sealed class LateWheel : Component
{
    // Seconds
    private const float Pause = 0.35f;
    private const float Rolling = 1.2f;
    private const float Falling = 0.7f;

    // From beyond the tail to a corner of the picture: metres toward the eye, and beside the vehicle.
    private static readonly Vector2 From = new(-4.5f, 3.6f);
    private static readonly Vector2 To = new(2.7f, 1.3f);

    private Body? _vehicle;
    private Vector3 _start;
    private Vector3 _way;
    private float _length;
    private float _time;
    private float _radius;
    private float _half;

    public static LateWheel Build(SceneBuilder s, SceneObject parent)
    {
        var wheel = s.Object("LateWheel", parent);
        wheel.Add<MeshRenderer>();
        wheel.SetActive(false);
        var view = wheel.Add<ClearView>();
        (view.near, view.room) = (2, 0.3f);
        return wheel.Add<LateWheel>();
    }

    /// <param name="model">A wheel of the vehicle, its axle along x.</param>
    public void Roll(Body vehicle, Mesh model)
    {
        Get<MeshRenderer>()!.Show(model, Paints.Matte);
        (_vehicle, _time, _radius, _half) = (vehicle, -Pause, model.Bounds.Extents.Y, model.Bounds.Extents.X);
        Object.SetActive(true);
    }

    protected override void FrameStep()
    {
        var waits = _time < 0;
        _time += Time.Delta;
        if (_time < 0)
            return;
        if (waits && !Begin())
            Object.SetActive(false);
        else
            Move();
    }

    /// <summary>False where something stands in the way.</summary>
    private bool Begin()
    {
        if (_vehicle == null || Camera.Main is not { } camera)
            return false;
        var near = Maths.Normalise((camera.Transform.Position - _vehicle.Position) with { Y = 0 });
        var tail = new Vector3(near.Z, 0, -near.X);
        if (Vector3.Dot(tail, Vector3.Transform(Vector3.UnitZ, _vehicle.Rotation)) > 0)
            tail = -tail;
        _start = _vehicle.Position + near * From.X + tail * From.Y + Vector3.UnitY * _radius;
        var way = near * (To.X - From.X) + tail * (To.Y - From.Y);
        (_way, _length) = (Maths.Normalise(way), way.Length());
        return !Casts.Ray(_start, _way, out _, _length + _radius);
    }

    private void Move()
    {
        var left = 1 - Maths.Clamp01(_time / Rolling);
        var rolled = _length * (1 - left * left);
        var fallen = Maths.Clamp01((_time - Rolling * 0.8f) / Falling);
        var lean = fallen * fallen * MathF.PI / 2;
        // The flatter it lies, the faster it turns.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, fallen * fallen * fallen * 9);
        Transform.Rotation = turn * Maths.LookRotation(_way) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, rolled / _radius);
        var height = _radius * MathF.Cos(lean) + _half * MathF.Sin(lean);
        Transform.Position = _start + _way * rolled + Vector3.UnitY * (height - _radius);
    }
}
