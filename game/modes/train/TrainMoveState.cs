namespace Game;

/// <summary>How a train currently changes its speed.</summary>
public enum TrainMoveState
{
    none = 0,
    autoAcceleration = 1,
    slow = 2,
    braking = 3,
    stop = 4,
}
