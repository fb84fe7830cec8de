namespace GameContent;

/// <summary>A rival who has jumped before the player. He flies more slowly, so that the player catches up with him.</summary>
internal sealed class AirRival : Rival
{
    /// <summary>Speed of the rival as a fraction of the player's speed.</summary>
    private const float DriftShare = 0.82f;

    /// <summary>
    /// How far the rival flies below the player, in metres for each metre that the player still has to fly until they meet. On the screen,
    /// the rival therefore rises toward the player from below.
    /// </summary>
    private const float DropByDistance = 0.1f;

    /// <summary>Extra distance below the player, in metres. Without it, the player's own wheel would hide the rival.</summary>
    private const float ExtraDrop = 1.3f;

    /// <summary>
    /// <see cref="ExtraDrop"/> begins to shrink to 0 when the player is this many metres from the place where he overtakes the rival.
    /// </summary>
    private const float ExtraDropDistance = 14;

    /// <summary>Height of a rider's middle above the wheels, in metres.</summary>
    private const float SaddleHeight = 1.3f;

    /// <summary>Rivals are drawn larger than life: otherwise they would be specks from far away.</summary>
    private const float DrawnSize = 1.5f;

    /// <summary>
    /// A distant rival is drawn small, so that he doesn't hide the target. His size is (`GrowthDistance` - distance) / `GrowthLength`, but
    /// at least `MinSize` and at most 1. Here, distance means how far the player is from the place where he overtakes the rival, in metres.
    /// </summary>
    private const float GrowthDistance = 82;

    /// <summary>See <see cref="GrowthDistance"/>. In metres.</summary>
    private const float GrowthLength = 24;

    /// <summary>Smallest size of a rival, as a fraction of its full size.</summary>
    private const float MinSize = 0.6f;

    /// <summary>Speed at which an overtaken rival flies on, in metres per second.</summary>
    private const float PassedSpeed = 24;

    /// <summary>A position out of sight, for rivals before the player's first jump.</summary>
    private static readonly Vector3 Hidden = new(0, -300, 0);

    /// <summary>A thrown rival is faster than the player, so that it stays in view while it tumbles.</summary>
    protected override float ThrowSpeedShare => 1.04f;

    public static void Put(SceneBuilder s, SceneObject encounter, CarShape bike)
    {
        var bump = Put<AirRival>(s, encounter, default, bike, BikeRider.InFlight, DrawnSize).Get<AirThrow>()!;
        bump.lift = 2;
        bump.push = 0.03f;
    }

    protected override void Ride(RearWheelDrive player)
    {
        if (!player.afterJump)
        {
            Rider.LocalPosition = Hidden;
            return;
        }
        var at = RagdollController.Ins is { IsSteered: true } rider ? rider.position : player.Rigid.Position;
        var toEncounter = Rider.Parent!.Position - at;
        Rider.LocalScale = new Vector3(Maths.Clamp((GrowthDistance - toEncounter.Z) / GrowthLength, MinSize, 1));
        Rider.LocalPosition = new Vector3(
            0,
            -toEncounter.Z * DropByDistance - toEncounter.Y - SaddleHeight - ExtraDrop * Maths.Clamp01(toEncounter.Z / ExtraDropDistance),
            -toEncounter.Z * DriftShare
        );
        if (toEncounter.Z < 0)
            ThrowOff(new Vector3(0, 0, PassedSpeed));
    }
}
