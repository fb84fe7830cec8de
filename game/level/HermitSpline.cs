namespace Game;

/// <summary>A curve through points, measured by its length.</summary>
public class HermitSpline
{
    /// <summary>Progress for one unit of length.</summary>
    public float delta { get; protected set; }

    public float FindProgress(Vector3 point, float from, float distance, bool eachDimension, float precision) => from;

    public Vector3 GetPoint(float progress) => Vector3.Zero;
}
