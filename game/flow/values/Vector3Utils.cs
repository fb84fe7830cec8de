namespace GameCore.Utils;

public static class Vector3Utils
{
    /// <summary>The direction of a vector. Components smaller than the given size count as 0.</summary>
    public static Vector3 NormalizeApproximately(Vector3 vector, float approx) => Maths.Normalise(new Vector3(
        MathF.Abs(vector.X) < approx ? 0 : vector.X,
        MathF.Abs(vector.Y) < approx ? 0 : vector.Y,
        MathF.Abs(vector.Z) < approx ? 0 : vector.Z));

    public static bool IsNaN(Vector3 vector) => float.IsNaN(vector.X) || float.IsNaN(vector.Y) || float.IsNaN(vector.Z);
}
