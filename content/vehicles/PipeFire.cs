namespace GameContent;

/// <summary>Fire from a vehicle's exhaust pipes after a push in the air. Each push restarts it.</summary>
internal sealed class PipeFire : Component
{
    /// <summary>How long the exhaust pipes burn after a push, in seconds.</summary>
    public const float Burning = 1;

    private RearWheelDrive? _vehicle;
    private float _timeLeft;

    public static void Feed(RearWheelDrive vehicle)
    {
        var fire = vehicle.Get<PipeFire>() ?? vehicle.Object.Add<PipeFire>();
        fire._vehicle = vehicle;
        fire._timeLeft = Burning;
        fire.Enabled = true;
        fire.Burn(true);
    }

    protected override void FrameStep()
    {
        _timeLeft -= Time.Delta;
        if (_timeLeft > 0)
            return;
        Enabled = false;
        if (!_vehicle!.addFlyingBoost)
            Burn(false);
    }

    private void Burn(bool burns)
    {
        foreach (var flame in _vehicle!.boostParticlesOnVehicle)
            flame.Emission = burns;
    }
}
