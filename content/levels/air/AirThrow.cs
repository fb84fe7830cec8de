namespace GameContent;

/// <summary>Throws on whoever flies through it; his pipes spit fire for a moment.</summary>
internal sealed class AirThrow : Component
{
    /// <summary>Seconds.</summary>
    private const float Burning = 0.6f;
    private const float Widening = 0.2f;

    /// <summary>Metres a second upward.</summary>
    public float lift = 2;

    /// <summary>Forward, as a share of the speed.</summary>
    public float push = 0.12f;

    public float strength = 1;

    /// <summary>Widens around who has come through, and is gone.</summary>
    public Transform? rim;

    public ClipType sound = ClipType.boostStart;

    private RearWheelDrive? _thrown;
    private float _burnt;

    public static AirThrow Put(SceneBuilder s, SceneObject parent, Vector3 size)
    {
        var pass = s.Object("Throw", parent);
        pass.AddZone(size);
        return pass.Add<AirThrow>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || _thrown != null || other.Above<RearWheelDrive>() is not { afterFirstHit: false } vehicle)
            return;
        _thrown = vehicle;
        vehicle.Rigid.Velocity += new Vector3(0, lift, vehicle.Rigid.Velocity.Z * push) * strength;
        SfxManager.Instance?.PlaySound(sound);
        Burn(true);
    }

    protected override void FrameStep()
    {
        if (_thrown == null)
            return;
        _burnt += Time.Delta;
        if (rim != null)
        {
            rim.LocalScale = new Vector3(1 + _burnt * 8);
            rim.Object.SetActive(_burnt < Widening);
        }
        if (_burnt < Burning)
            return;
        Enabled = false;
        if (!_thrown.addFlyingBoost)
            Burn(false);
    }

    private void Burn(bool burns)
    {
        foreach (var flame in _thrown!.boostParticlesOnVehicle)
            flame.Emission = burns;
    }
}
