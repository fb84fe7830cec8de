namespace GameContent;

/// <summary>A giant pumpkin. It is squashed when a vehicle bounces off it.</summary>
internal sealed class Pumpkin : Component
{
    public const float Height = 4.4f;
    public const float Width = 10.5f;

    /// <summary>Height of the solid lower part, in metres. Vehicles that crash into this part push it away.</summary>
    public const float CoreHeight = 2.6f;

    /// <summary>Mass of the solid lower part, in kilograms.</summary>
    private const float CoreMass = 2200;

    private const float SignHeight = 8.5f;

    /// <summary>Coins for bouncing off a pumpkin with a face.</summary>
    private const int Coins = 40;

    public bool hasFace;

    public static Pumpkin Put(SceneBuilder s, SceneObject parent, Vector3 at, bool hasFace)
    {
        var core = s.Object("Pumpkin", parent, at);
        SpringySkin.Put(s, core, hasFace ? HarvestThings.Lantern : HarvestThings.GreatPumpkin, hasFace ? 0 : Chance.Range(-25, 25), Width);
        core.AddSolid(new Vector3(0, CoreHeight / 2, 0), new Vector3(Width * 0.8f, CoreHeight, Width * 0.6f));
        core.AddBody(CoreMass);
        core.Add<KinematicRigid>().playSoundClips = [ClipType.bush1];
        var pumpkin = core.Add<Pumpkin>();
        pumpkin.hasFace = hasFace;
        if (hasFace)
        {
            var gain = s.Object("Coins", core).Add<CoinsTriggerAdd>();
            gain.pointsToAdd = new PointsRange(Coins, Coins);
            gain.disableOnCollect = [RoadBooster.PutSign(s, core, new Vector3(0, SignHeight, 0))];
        }
        return pumpkin;
    }

    public void Squash()
    {
        Get<ClipPlayer>()!.Play();
        AllBelow<CoinsTriggerAdd>().FirstOrDefault()?.Collect(Transform.Position + Height * Vector3.UnitY);
    }
}
