namespace GameContent;

/// <summary>Fire out of the pipes of a vehicle that is thrown on in the air; each throw feeds it anew.</summary>
internal sealed class PipeFire : Component
{
    /// <summary>Seconds.</summary>
    public const float Burning = 1;

    private RearWheelDrive? _vehicle;
    private float _left;

    public static void Feed(RearWheelDrive vehicle)
    {
        var fire = vehicle.Get<PipeFire>() ?? vehicle.Object.Add<PipeFire>();
        fire._vehicle = vehicle;
        fire._left = Burning;
        fire.Enabled = true;
        fire.Burn(true);
    }

    protected override void FrameStep()
    {
        _left -= Time.Delta;
        if (_left > 0)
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
