namespace GameContent;

/// <summary>Ends the run of a vehicle that hits this cliff, after players have seen the crash.</summary>
internal sealed class CliffCrash : Component
{
    /// <summary>Time from the hit until the run ends, in seconds of real time.</summary>
    private const float ShownTime = 1;

    private bool _isHit;

    protected override void ContactBegan(Contact contact) => Hit(contact.OtherBody);

    protected override void TriggerBegan(Collider other) => Hit(other.Body);

    private void Hit(Body? body)
    {
        if (_isHit || NewCarCounterManager.Instance?.CarScript is not { } vehicle || body != vehicle.Rigid)
            return;
        _isHit = true;
        StartRoutine(End(vehicle));
    }

    private static IEnumerator End(RearWheelDrive vehicle)
    {
        yield return Wait.RealSeconds(ShownTime);
        vehicle.SoftResetGameplay(false);
    }
}
