namespace Game;

/// <summary>A score that waits to be shown, with the coins it is worth.</summary>
public readonly record struct PointsNotification(PointsType pointsType, int txtVal);
