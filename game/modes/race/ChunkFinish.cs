namespace Game;

/// <summary>
/// The area behind the last section of the race track. The winner rolls onto one of several platforms. The better he has raced, the farther
/// away the platform is. Flags rise as he passes them.
/// </summary>
public sealed class ChunkFinish : BehaviourSingleton<ChunkFinish>
{
    private const float RollOut = 10;
    private const float Standstill = 0.05f;
    private const int NoFlag = -1;

    /// <summary>
    /// Platforms onto which the winner rolls. The more often in a row he has switched vehicles at the perfect moment, the farther away his
    /// platform is.
    /// </summary>
    public Transform[] platforms = [];

    /// <summary>Flags in the order in which the winner passes them.</summary>
    public AnimatedObject[] flagAnims = [];

    private CarType? carType;
    private Vector3 targetPos;
    private int currentFlagIndex = NoFlag;

    /// <summary>Number of the platform that the winner rolls to.</summary>
    public int MultiplierCount { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Enabled = carType != null;
    }

    public void EnableChunk(CarType car, int multiplier)
    {
        carType = car;
        MultiplierCount = Maths.Clamp(multiplier - 1, 0, platforms.Length - 1);
        targetPos = platforms[MultiplierCount].Position;
        currentFlagIndex = flagAnims.Length > 0 ? 0 : NoFlag;
        Enabled = true;
    }

    /// <summary>Whether the winner is still too far from its platform to brake.</summary>
    public bool CheckPosition() => carType != null && carType.WorldPosition.X < targetPos.X - RollOut;

    protected override void FrameStep()
    {
        if (carType == null || carType.Velocity <= Standstill)
        {
            Enabled = false;
            return;
        }
        if (currentFlagIndex == NoFlag || carType.WorldPosition.X <= flagAnims[currentFlagIndex].Transform.Position.X)
            return;
        flagAnims[currentFlagIndex].Enable();
        currentFlagIndex = currentFlagIndex + 1 < flagAnims.Length ? currentFlagIndex + 1 : NoFlag;
    }
}
