/*
 * Carries the poses of bodies from the simulation to their transforms. In a frame with steps,
 * ReturnTrue first puts back the true poses, TakeStep then copies the result of a step, and
 * WriteDrawn finally shows a pose between or ahead of steps. They share the list Moving, which
 * TakeStep rebuilds and which stays in force until the next step, so that frames without a step
 * can still draw from it.
 */
namespace Stage;

/// <summary>Leads the poses of moving 2D bodies to their transforms: true ones in steps, drawn ones in frames.</summary>
internal static class Poses2D
{
    private static readonly Comparison<Body2D> ByDepth = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Serial.CompareTo(b.Serial);

    /// <summary>Bodies that moved in the last step, parents first.</summary>
    private static readonly List<Body2D> Moving = [];

    private static readonly List<Body2D> MovedBefore = [];
    private static readonly List<Body2D> Below = [];

    public static void Reset()
    {
        Moving.Clear();
        MovedBefore.Clear();
    }

    public static void TakeStep(Simulation2D simulation)
    {
        MovedBefore.Clear();
        MovedBefore.AddRange(Moving);
        Moving.Clear();
        foreach (var solid in simulation.Solids)
        {
            if (!solid.IsDynamic || !solid.IsAwake)
                continue;
            var body = solid.Body!;
            // If ShowsMove is set, the former pose stays as it is for this step. Otherwise, the
            // last true pose becomes the start of the interpolation.
            if (!body.ShowsMove)
                (body.FormerPosition, body.FormerAngle) = (body.TruePosition, body.TrueAngle);
            body.ShowsMove = false;
            body.TruePosition = solid.Position;
            body.TrueAngle = solid.Angle;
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
        // A body that fell asleep is no longer in Moving, so WriteDrawn won't reach it. Its final
        // pose is shown here, with equal former and true poses.
        foreach (var body in MovedBefore)
        {
            if (body.IsMoving || body.Solid is not { IsDynamic: true } solid)
                continue;
            // Has gone to sleep.
            body.TruePosition = body.FormerPosition = solid.Position;
            body.TrueAngle = body.FormerAngle = solid.Angle;
            body.ShowTruePose();
        }
        foreach (var body in Moving)
            body.IsMoving = false;
    }

    /// <summary>A kinematic body that physics moved is drawn between its poses like a dynamic one.</summary>
    public static void AddMoved(Body2D body)
    {
        // Must follow TakeStep, which would clear the body from the list again.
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
            if (body.Interpolation == Interpolation.None || body.Solid is null)
                continue;
            body.TakeWrittenPose();
            if (body.Interpolation == Interpolation.Interpolate)
            {
                // With angles of 0.2 and 0.6 and a quarter of the step passed, the body is drawn
                // at 0.3.
                body.Show(Vector2.Lerp(body.FormerPosition, body.TruePosition, passed), Maths.LerpUnclamped(body.FormerAngle, body.TrueAngle, passed));
                continue;
            }
            // Draws ahead of the true pose: half of a 0.02 s step at a speed of 3 adds 0.03.
            var time = passed * Time.Step;
            body.Show(body.TruePosition + body.Velocity * time, body.TrueAngle + body.AngularVelocity * Plane2D.Radians * time);
        }
    }
}
