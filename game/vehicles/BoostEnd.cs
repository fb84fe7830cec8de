namespace Game;

/// <summary>Why the air boost of a vehicle stops.</summary>
public enum BoostEnd
{
    Empty,
    FingerLifted,
    OnGround,
    TargetHit,
    InWater,
    RunOver,
}
