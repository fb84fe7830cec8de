namespace GameContent;

/// <summary>What the sums across the slope come to throws the vehicle on as it leaps, and the player is told how much faster.</summary>
internal sealed class SumThrow : Component
{
    // Metres a second, for the root of the sum and at most: doubling pays each time.
    private const float Each = 0.5f;
    private const float Most = 8;

    /// <summary>Seconds: then the sum has left the screen.</summary>
    private const double AfterSum = 1.1;

    protected override void OnCreated() => RearWheelDrive.AdditionalEvents.OnCarJumpEvent += Throw;

    protected override void OnDestroyed() => RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= Throw;

    private void Throw()
    {
        var gain = Math.Min(MathF.Sqrt(MathMultiplierController.MultiplierValue) * Each, Most);
        if (gain == 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        vehicle.Rigid.Velocity += new Vector3(0, 0, gain);
        CallLater(() => Search.First<SpeedGain>()?.Show(gain), AfterSum);
    }
}
