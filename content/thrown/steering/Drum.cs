namespace GameContent;

/// <summary>As large as a room: whoever comes down on it, or slides into it, is thrown up and on.</summary>
internal sealed class Drum : Component
{
    public const float Radius = 3;

    /// <summary>The height of who comes down on it.</summary>
    public const float Top = 2.5f;

    /// <summary>Metres beside a drum's rim where a thrown character still touches it.</summary>
    public const float Arm = 0.6f;

    private const float Height = 2;

    // Degrees, and metres by which its middle stands higher for it.
    private const float Lean = 30;
    private const float Lifted = 1.2f;

    /// <summary>Metres a second upward.</summary>
    private const float Up = 8.8f;

    /// <summary>Metres from the eye: it is seen until he is over it.</summary>
    private const float Near = 2;

    private const int Worth = 40;

    private float _ahead;

    /// <param name="metres">How far it throws him at least: who steers and is faster stays so.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float metres)
    {
        var place = s.Object("Drum", parent, at);
        SpringySkin.Put(s, place, s.Shared("mesh band drum", Look), turn: 0, Near);
        place.Add<AudioSource>().Clip = GameSounds.Clip("drum roll", HitSounds.DrumRoll);
        place.AddZone(new Vector3(0, Height, -0.2f), new Vector3(2 * Radius - 0.2f, 2 * Height, 2 * Radius + 0.4f));
        place.Add<Drum>()._ahead = metres * -PhysicsWorld.Gravity.Y / (2 * Up);
        var gain = place.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", place, new Vector3(0, Height, 0))).Object.Add<ParticlesEnabler>()];
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        Enabled = false;
        // Who tumbles onto it loses what he had.
        character.SetWholeRagdollVelocity(
            body.Velocity with
            {
                Y = Up,
                Z = PlayerInput.PointerHeld ? Math.Max(body.Velocity.Z, _ahead) : _ahead,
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

    /// <summary>It leans toward who comes: its skin is seen from afar, and leads up who slides.</summary>
    private static Mesh Look()
    {
        const int fields = 16;
        var mesh = new MeshBuilder(966) { Variation = 0.01f };
        mesh.Move(0, Lifted, 0).Turn(-Lean, 0, 0);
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
        // The sticks lie on it.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Wood)
                .Rod(new(side * 2.2f, Height + 0.25f, -1.9f), new(side * -1.3f, Height + 0.35f, 1.6f), 0.17f, 8)
                .Paint(Palette.WoodLight)
                .Blob(new(side * -1.4f, Height + 0.35f, 1.7f), 0.36f, 0);
        return mesh.Build("band drum");
    }
}
