namespace Game;

/// <summary>A position on a race path, and the direction of the road there.</summary>
public sealed record RacePoint(RacePath path, Vector3 point, Quaternion rotation, float progress, HermitSpline spline);
