namespace GameContent;

/// <summary>Numbers painted on the ground are read from above. Around a vehicle that has come down they would be bare white fields, and are gone.</summary>
internal sealed class ReadInFlight : Component
{
    private MeshRenderer _numbers = null!;

    protected override void OnCreated() => _numbers = Get<MeshRenderer>()!;

    protected override void LateStep() =>
        _numbers.Enabled = NewCarCounterManager.Instance?.CarScript is not { afterJump: true, braking: true };
}
