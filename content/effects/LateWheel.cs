namespace GameContent;

/// <summary>A wheel that comes after the vehicle: it passes on the right, and falls over like a coin.</summary>
internal sealed class LateWheel : Component
{
    // Seconds
    private const float Pause = 0.35f;
    private const float Rolling = 1;
    private const float Falling = 0.7f;

    // Metres along the way, seen from the vehicle, and beside it.
    private const float From = -5.5f;
    private const float To = 2.2f;
    private const float Aside = 2.2f;

    private Vector3 _start;
    private Vector3 _way;
    private float _time;
    private float _radius;
    private float _half;

    public static LateWheel Build(SceneBuilder s, SceneObject parent)
    {
        var wheel = s.Object("LateWheel", parent);
        wheel.Add<MeshRenderer>();
        wheel.SetActive(false);
        // It begins beside the eye.
        wheel.Add<ClearView>().near = 4;
        return wheel.Add<LateWheel>();
    }

    /// <param name="model">A wheel of the vehicle, its axle along x.</param>
    /// <param name="way">Toward the target, level and 1 long.</param>
    public void Roll(Body vehicle, Mesh model, Vector3 way)
    {
        Get<MeshRenderer>()!.Show(model, Paints.Matte);
        (_way, _time, _radius, _half) = (way, -Pause, model.Bounds.Extents.Y, model.Bounds.Extents.X);
        _start = vehicle.Position + new Vector3(way.Z, 0, -way.X) * Aside + way * From + Vector3.UnitY * _radius;
        Move();
        // Not through what stands there.
        Object.SetActive(!Casts.Ray(_start, way, out _, To - From + _radius));
    }

    protected override void FrameStep()
    {
        _time += Time.Delta;
        Move();
    }

    private void Move()
    {
        var left = 1 - Maths.Clamp01(_time / Rolling);
        var rolled = (To - From) * (1 - left * left);
        var fallen = Maths.Clamp01((_time - Rolling * 0.8f) / Falling);
        var lean = fallen * fallen * MathF.PI / 2;
        // The flatter it lies, the faster it turns.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, fallen * fallen * fallen * 9);
        Transform.Rotation = turn * Maths.LookRotation(_way) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, rolled / _radius);
        var height = _radius * MathF.Cos(lean) + _half * MathF.Sin(lean);
        Transform.Position = _start + _way * rolled + Vector3.UnitY * (height - _radius);
    }
}
