namespace Game;

/// <summary>A score that is waiting to be shown, with its coins.</summary>
public readonly record struct PointsNotification(PointsType pointsType, int txtVal);
