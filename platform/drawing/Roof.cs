namespace Stage;

/// <summary>A strip along z, given in the world, that hides what stands below it from every eye above it.</summary>
/// <param name="line">Its middle, from back to front.</param>
/// <param name="half">Of its width.</param>
public sealed class Roof(Vector3[] line, float half)
{
    // So close to it an eye may look past its edges.
    private const float Above = 0.5f;

    public bool HidesFrom(Vector3 eye)
    {
        if (eye.Z < line[0].Z || eye.Z >= line[^1].Z || Math.Abs(eye.X - line[0].X) > half)
            return false;
        var next = 1;
        while (line[next].Z <= eye.Z)
            next++;
        var (back, front) = (line[next - 1], line[next]);
        return eye.Y > Maths.Lerp(back.Y, front.Y, (eye.Z - back.Z) / (front.Z - back.Z)) + Above;
    }
}
