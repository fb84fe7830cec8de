namespace Stage;

/// <summary>Leads the poses of moving bodies to their transforms: true ones in steps, drawn ones in frames.</summary>
internal static class Poses
{
    private static readonly Comparison<Body> ByDepth = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Serial.CompareTo(b.Serial);

    /// <summary>Bodies that moved in the last step, parents first.</summary>
    private static readonly List<Body> Moving = [];

    private static readonly List<Body> MovedBefore = [];
    private static readonly List<Body> Below = [];

    public static void Reset()
    {
        Moving.Clear();
        MovedBefore.Clear();
    }

    public static void TakeStep(Simulation simulation)
    {
        MovedBefore.Clear();
        MovedBefore.AddRange(Moving);
        Moving.Clear();
        foreach (var solid in simulation.Awake)
        {
            var body = solid.Body!;
            if (!body.ShowsMove)
                (body.FormerPosition, body.FormerRotation) = (body.TruePosition, body.TrueRotation);
            body.ShowsMove = false;
            body.TruePosition = solid.Position;
            body.TrueRotation = solid.Rotation;
            body.IsMoving = true;
            if (body.Carrier is null)
                Moving.Add(body);
            else
                Below.Add(body);
        }
        if (Below.Count > 0)
        {
            Below.Sort(ByDepth);
            Moving.AddRange(Below);
            Below.Clear();
        }
        foreach (var body in Moving)
            body.ShowTruePose();
        foreach (var body in MovedBefore)
        {
            if (body.IsMoving || body.Solid is null)
                continue;
            // Has gone to sleep.
            body.Solid.Rest();
            body.FormerPosition = body.TruePosition;
            body.FormerRotation = body.TrueRotation;
            body.ShowTruePose();
        }
        foreach (var body in Moving)
            body.IsMoving = false;
    }

    /// <summary>A kinematic body that physics moved is drawn between its poses like a dynamic one.</summary>
    public static void AddMoved(Body body)
    {
        body.ShowTruePose();
        Moving.Add(body);
    }

    /// <summary>Before the first step of a frame.</summary>
    public static void ReturnTrue()
    {
        foreach (var body in Moving)
        {
            if (body.Interpolation == Interpolation.None || body.Solid is null)
                continue;
            body.TakeWrittenPose();
            body.ShowTruePose();
        }
    }

    /// <summary>Once a frame, with or without a step.</summary>
    public static void WriteDrawn()
    {
        var passed = Time.StepFraction;
        foreach (var body in Moving)
        {
            if (body.Interpolation == Interpolation.None || body.Solid is not { } solid)
                continue;
            body.TakeWrittenPose();
            if (body.Interpolation == Interpolation.Interpolate)
            {
                body.Show(
                    Vector3.Lerp(body.FormerPosition, body.TruePosition, passed),
                    Quaternion.Slerp(body.FormerRotation, body.TrueRotation, passed));
                continue;
            }
            var time = passed * Time.Step;
            var spin = solid.Spin;
            var angle = spin.Length() * time;
            var rotation = angle > 1e-6f
                ? Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(spin), angle) * body.TrueRotation)
                : body.TrueRotation;
            body.Show(body.TruePosition + body.Velocity * time, rotation);
        }
    }
}
