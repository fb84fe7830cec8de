namespace Game;

/// <summary>Things that a run scores for. The numbers index the tables of the points.</summary>
public enum PointsType
{
    barrelRolls = 0,
    frontFlips = 1,
    backFlips = 2,
    airTime = 3,
    jumpSpeed = 4,
    landingDistance = 5,
    totalDistance = 6,
    hit = 7,
    drift = 8,
    none = 9,
}
