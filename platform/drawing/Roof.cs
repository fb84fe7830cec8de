namespace Stage;

/// <summary>A surface along the course, such as the ramp, that hides everything below it from a camera above it.</summary>
/// <param name="line">Points along the middle of the roof in world space, in the order of increasing z.</param>
/// <param name="half">Half the width of the roof.</param>
public sealed class Roof(Vector3[] line, float half)
{
    // The roof only hides things from a camera that is at least this far above it, in metres. A closer camera could see past the roof's
    // edges.
    private const float Above = 0.5f;

    public bool HidesFrom(Vector3 viewer) =>
        viewer.Z >= line[0].Z
        && viewer.Z < line[^1].Z
        && Math.Abs(viewer.X - line[0].X) <= half
        && viewer.Y > Maths.OnLine(line, viewer.Z).Y + Above;
}
