namespace GameContent;

/// <summary>What the sums across the slope come to is speed: the vehicle leaps with it.</summary>
internal sealed class SumThrow : Component
{
    /// <summary>Nobody has to do sums for so much.</summary>
    private const int Usual = 20;

    // Metres a second, for each one and at most.
    private const float Each = 0.13f;
    private const float Most = 8;

    protected override void OnCreated() => RearWheelDrive.AdditionalEvents.OnCarJumpEvent += Throw;

    protected override void OnDestroyed() => RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= Throw;

    private void Throw()
    {
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            vehicle.Rigid.Velocity += new Vector3(0, 0, Math.Min((MathMultiplierController.MultiplierValue - Usual) * Each, Most));
    }
}
