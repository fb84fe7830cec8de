namespace Game;

/// <summary>Whether a train is currently speeding up, slowing down or keeping its speed.</summary>
public enum TrainMoveState
{
    none = 0,
    autoAcceleration = 1,
    slow = 2,
    braking = 3,
    stop = 4,
}
