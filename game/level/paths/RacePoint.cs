namespace Game;

/// <summary>A place on a race path, and how the road runs there.</summary>
public sealed record RacePoint(RacePath path, Vector3 point, Quaternion rotation, float progress, HermitSpline spline);
