using Game;

namespace GameContent;

/// <summary>Soft and springy: whoever comes down on it is thrown up again.</summary>
internal sealed class Pumpkin : Component
{
    private const float Height = 4.4f;
    private const float Width = 10.5f;

    // Metres a second upward, and degrees of the last leap.
    private const float Hop = 13;
    private const float LastAngle = 13;

    /// <summary>Of the speed, from one with a face.</summary>
    private const float Gain = 0.05f;

    private const int Worth = 40;

    public bool hasFace;
    public bool isLast;

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number, bool hasFace, bool isLast)
    {
        var pumpkin = s.Object("Pumpkin", parent, at);
        SpringySkin.Put(s, pumpkin, hasFace ? HarvestThings.Lantern : HarvestThings.GreatPumpkin, hasFace ? 0 : number * 29 % 50 - 25, Width);
        var skin = s.Object("Bounce", pumpkin);
        skin.AddZone(new Vector3(0, Height / 2, 0), new Vector3(Width, Height, Width));
        var bounce = skin.Add<Pumpkin>();
        (bounce.hasFace, bounce.isLast) = (hasFace, isLast);
        if (hasFace)
            skin.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { afterJump: true, braking: false } vehicle)
            return;
        Enabled = false;
        var speed = vehicle.Rigid.Velocity;
        var gain = hasFace ? Gain * speed.Z : 0;
        speed.Z += gain;
        vehicle.Rigid.Velocity = speed with { Y = isLast ? speed.Z * MathF.Tan(LastAngle * Maths.ToRadians) : Hop };
        Above<ClipPlayer>()!.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        if (!hasFace)
            return;
        PipeFire.Feed(vehicle);
        Search.First<SpeedGain>()?.Show(gain);
    }
}
