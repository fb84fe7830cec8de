namespace GameContent;

/// <summary>A drum as large as a room. It throws a character who lands on it, or slides into it, up and forward.</summary>
internal sealed class Drum : Component
{
    public const float Radius = 3;

    /// <summary>Height of the middle of a character who lands on the drum, in metres.</summary>
    public const float LandingHeight = 2.5f;

    /// <summary>A thrown character still touches the drum within this distance of its rim, in metres.</summary>
    public const float ArmReach = 0.6f;

    private const float Height = 2;

    /// <summary>How far the drum leans toward the character, in degrees.</summary>
    private const float LeanAngle = 30;

    /// <summary>How much higher the drum stands because it leans, in metres.</summary>
    private const float LeanLift = 1.2f;

    /// <summary>Upward speed of a character after he has bounced off the drum, in metres per second.</summary>
    private const float BounceSpeed = 8.8f;

    /// <summary>The drum is hidden when the camera is nearer than this, in metres.</summary>
    private const float HideDistance = 2;

    private const int Coins = 40;

    private float _forwardSpeed;

    /// <param name="distance">How far the drum throws a character, at least. A player who steers and arrives faster gets farther.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float distance)
    {
        var place = s.Object("Drum", parent, at);
        SpringySkin.Put(s, place, s.Shared("mesh band drum", Look), turn: 0, HideDistance);
        place.Add<AudioSource>().Clip = GameSounds.Clip("drum roll", HitSounds.DrumRoll);
        place.AddZone(new Vector3(0, Height, -0.2f), new Vector3(2 * Radius - 0.2f, 2 * Height, 2 * Radius + 0.4f));
        place.Add<Drum>()._forwardSpeed = distance * -PhysicsWorld.Gravity.Y / (2 * BounceSpeed);
        var gain = place.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Coins, Coins);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", place, new Vector3(0, Height, 0))).Object.Add<ParticlesEnabler>()];
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        Enabled = false;
        // While the player holds the finger down, the drum doesn't slow a fast character.
        character.SetWholeRagdollVelocity(
            body.Velocity with
            {
                Y = BounceSpeed,
                Z = PlayerInput.PointerHeld ? Math.Max(body.Velocity.Z, _forwardSpeed) : _forwardSpeed,
            }
        );
        Get<ClipPlayer>()!.Play();
        Search.First<HeadOverHeels>()?.Begin();
        TapAnswer.Say(
            Transform.Parent!.AllBelow<Drum>().Exists(other => !other.Enabled && other != this) ? TapTiming.Perfect : TapTiming.Great
        );
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        var roll = Get<AudioSource>()!;
        roll.Mute = !SfxManager.AudioEnabled;
        roll.Play();
        Get<CoinsTriggerAdd>()!.Collect(Transform.Position);
    }

    /// <summary>
    /// Builds the drum. It leans toward the character, so that its skin can be seen from afar and a sliding character gets onto it.
    /// </summary>
    private static Mesh Look()
    {
        const int fields = 16;
        var mesh = new MeshBuilder(966) { Variation = 0.01f };
        mesh.Move(0, LeanLift, 0).Turn(-LeanAngle, 0, 0);
        mesh.Paint(Palette.CarRed)
            .Cylinder(new(0, 0.1f, 0), Radius - 0.1f, Height - 0.2f, fields)
            .Paint(Palette.Gold)
            .Cylinder(default, Radius, 0.22f, fields)
            .Cylinder(new(0, Height - 0.25f, 0), Radius, 0.3f, fields);
        mesh.Paint(Palette.White).Cylinder(new(0, Height, 0), Radius - 0.35f, 0.1f, fields);
        for (var i = 0; i < fields; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / fields), MathF.SinCos((i + 1) * MathF.Tau / fields));
            var (low, high) = i % 2 == 0 ? (0.2f, Height - 0.25f) : (Height - 0.25f, 0.2f);
            mesh.Paint(Palette.White).Rod(new(sin * Radius, low, cos * Radius), new(next * Radius, high, ahead * Radius), 0.1f, 4);
        }
        // Two drumsticks lie on the skin.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Wood)
                .Rod(new(side * 2.2f, Height + 0.25f, -1.9f), new(side * -1.3f, Height + 0.35f, 1.6f), 0.17f, 8)
                .Paint(Palette.WoodLight)
                .Blob(new(side * -1.4f, Height + 0.35f, 1.7f), 0.36f, 0);
        return mesh.Build("band drum");
    }
}
