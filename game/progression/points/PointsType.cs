namespace Game;

/// <summary>
/// The kinds of achievements that score points in a run. The arrays in <see cref="PointsManager"/> use these numbers as indices.
/// </summary>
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
