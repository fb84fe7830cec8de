namespace Game;

/// <summary>A score that is waiting to be shown, and the coins that it pays.</summary>
public readonly record struct PointsNotification(PointsType pointsType, int txtVal);
