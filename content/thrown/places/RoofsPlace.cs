namespace GameContent;

/// <summary>Characters fly over the roofs of a town at night. The villain stands on the highest roof under his sign.</summary>
internal sealed class RoofsPlace() : ThrowPlace("Roofs")
{
    private const float RoofHeight = 13;

    /// <summary>Height of the low roofs on which characters land, in metres.</summary>
    private const float LowRoofHeight = 5.7f;

    /// <summary>Length of the low roofs on which characters land, in metres.</summary>
    private const float LowRoofLength = 11.8f;

    /// <summary>
    /// Distance from the middle of the roofs to the slapping hands on each level, in metres. Players have to steer farther each
    /// time.
    /// </summary>
    private static readonly float[] HandOffset = [3.8f, 4.3f, 4.7f];

    /// <summary>Distance from the wall of the villain's house to the villain, in metres.</summary>
    private const float HouseFront = 7;

    private static readonly Color Violet = Color.Hex("9A4DFF");

    /// <summary>Warm light from lanterns and signs. In moonlight alone all walls would be blue.</summary>
    private static readonly Daylight LanternLight = Daylight.Neon with
    {
        Name = "lanterns",
        SunColor = Color.Hex("FFD2A6"),
        SunIntensity = 1.75f,
        SunDirection = new Vector3(0.45f, -0.55f, 0.6f),
        Ambient = Color.Hex("8F80B8"),
    };

    private static readonly Color[] Curtains =
    [
        Color.Hex("FFC24D"),
        Color.Hex("FF9A4A"),
        Color.Hex("FFDB86"),
        Color.Hex("6FD8D2"),
        Color.Hex("F58BB0"),
    ];

    /// <summary>The tile colours of the houses, used one after the other, so that players can tell the roofs apart.</summary>
    private static readonly Color[][] Tiles =
    [
        [Color.Hex("35AEBB"), Color.Hex("4CC4CA"), Color.Hex("2C9CAE"), Color.Hex("40B8C2")],
        [Color.Hex("9B66E0"), Color.Hex("AE7CEC"), Color.Hex("8A56D0"), Color.Hex("A471E6")],
        [Color.Hex("F08A4A"), Color.Hex("F79C5C"), Color.Hex("E27A3E"), Color.Hex("F49254")],
    ];

    private static readonly Color[] Lamps = [Color.Hex("FFD45E"), Color.Hex("FF8A5C"), Color.Hex("7FF0E2")];
    private static readonly Color Shadow = Color.Hex("7A3B46");

    public override (float Distance, Daylight Light)[] Levels => [(77, Daylight.Afternoon), (94, LanternLight), (116, Daylight.Evening)];

    public override float StartHeight => 30;

    protected override float AimHeight => RoofHeight + 4.5f;

    /// <summary>The weakest throw is so slow that the character lands on the lower roofs.</summary>
    protected override float WeakestShare => 0.46f;

    // Giant hands on the roofs slap the character onward. Players who steer him to these hands need fewer upgrades.
    protected override int UpgradesForFirstLevel => 4;

    /// <summary>
    /// Number of upgrades with which a throw reaches the target without any help. From the second level on, this number is high. Players
    /// don't need that many upgrades, because more giant hands slap the character onward there.
    /// </summary>
    protected override float FullStrengthAt(int levelVersion) =>
        levelVersion == 0 ? UpgradesForFirstLevel : 8 + 5.5f * levelVersion;

    protected override string HitText => "knock_out";

    protected override Mesh Stand => ThrowStands.Chimney;

    protected override PlacePicture Islet =>
        new(
            Color.Hex("4A5578"),
            Color.Hex("2B3350"),
            (SiteThings.Flats(1), new(-0.1f, 0, 0.6f), 0.03f),
            (SiteThings.Flats(2), new(0.3f, 0, 0.62f), 0.027f),
            (SiteThings.Flats(0), new(0.1f, 0, -0.55f), 0.02f)
        )
        {
            Target = (VillainHouse, 0.026f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (_, _) => 0,
            Paint = static at => Math.Abs(at.X) < 8 ? Color.Hex("3A4056") : Color.Hex("5C6484"),
            Hills = static _ => Color.Hex("4E6A78"),
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Plaza.OldTown.Lay(s, scenery, 0, distance + 20);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100), 20);
        var walls = Daylight.IsNight ? FlatsWall.PaintAtNight : FlatsWall.Paint;
        var source = new ChanceSource(981);
        for (var i = 0; i < 40; i++)
        {
            var side = i % 2 * 2 - 1;
            var row = i / 2 % 2;
            s.Put(
                "Flats",
                SiteThings.Flats(source.Range(0, 8)),
                walls,
                scenery,
                new Vector3(side * (22 + row * 24), 0, -30 + i / 4 * 22),
                new Vector3(0, 90, 0),
                source.Range(0.9f, 1.25f)
            );
        }
        // The houses under the course are low and stand wall to wall. In a gap between two houses, a character would be out of sight. The
        // last roofs have no hands that slap the character forward. Only a character who is fast enough gets across them.
        var roofs = (int)MathF.Ceiling((distance - 44) / LowRoofLength);
        var hands = Math.Min(roofs, LevelVersion + 4);
        // All roofs share one plain box as their collider. The edge between two boxes would stop a sliding character.
        s.Object("LowRoofs", scenery, new Vector3(0, LowRoofHeight / 2, 22 + (roofs - 1) * LowRoofLength / 2))
            .AddSolid(new Vector3(13.8f, LowRoofHeight, roofs * LowRoofLength));
        for (var i = 0; i < roofs; i++)
        {
            var roof = s.Put("Low", LowRoof(i % Tiles.Length), Paints.Matte, scenery, new Vector3(0, 0, 22 + i * LowRoofLength));
            s.Put("Ornaments", RoofOrnaments(i % Tiles.Length), Paints.Matte, roof);
            s.Put("Lamps", s.Shared("mesh roof lamps", RoofLamps), Paints.Shining, roof).WithoutShadow();
            var house = roof.Add<HiddenHouse>();
            house.roofHeight = LowRoofHeight;
            house.halfDepth = LowRoofLength / 2;
            // The slapping hands are alternately on the left and on the right side of the roofs, so that the player has to steer.
            var isLast = i + 1 == hands;
            if (i > 0 && i < hands)
                SlappingHand.Put(
                    s,
                    roof,
                    new Vector3((1 - i % 2 * 2) * HandOffset[LevelSelectController.CurrentLevelIndex], LowRoofHeight, 0),
                    isLast ? distance - HouseFront - roof.Transform.Position.Z : LowRoofLength,
                    isLast
                );
        }
        Swerve.Put(s, 6, aim: "steer_into_rings");
        SwerveWake.Put(s, scenery, EffectLooks.AirStreaks, new Vector2(0.9f, 0), slope: 0.1f);
        HoldHint.Put(static () => Swerve.IsNow, size: 56, height: 330);
        LandingMark.Put(s, scenery, LowRoofHeight);
        s.Put("Windows", s.Shared("mesh tower windows", () => Windows(4, 2, (int)StartHeight - 2)), Lit, scenery, new Vector3(0, 0, 2.55f))
            .WithoutShadow();
        s.Put("Tower", s.Shared("mesh roof tower", Tower), Paints.Matte, scenery).Add<MeshCollider>().Mesh = s.Shared(
            "mesh roof tower",
            Tower
        );
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        s.Put("House", VillainHouse, Paints.Matte, goal).Add<MeshCollider>().Mesh = VillainHouse;
        s.Put(
            "Windows",
            s.Shared("mesh villain windows", static () => Windows(8, 2, (int)RoofHeight - 2)),
            Lit,
            goal,
            new Vector3(0, 0, -6.55f)
        )
            .WithoutShadow();
        AddAwnings(s, goal);
        // Light up the yard in front of the villain's house, so that a character who has landed there can be seen.
        s.Put("Yard", s.Shared("mesh villain yard", Yard), Daylight.IsNight ? Paints.Shining : Paints.Matte, goal).WithoutShadow();
        // Put the neighbours' belongings into the yard in front of the villain's house.
        PropField.Build(s, goal, new Vector3(0, 0, -13.5f), 2);
        s.Put(
            "Terrace",
            s.Shared("mesh villain terrace", Terrace),
            Paints.Matte,
            goal,
            new Vector3(0, RoofHeight + 0.13f, 0)
        ).WithoutShadow();
        // Neighbours who cheer on the roof.
        Onlookers.Put(s, goal, new Vector3(0, RoofHeight + 0.1f, 4.3f), 0, 0);
        // The sign above the villain stops a character who flies too high.
        s.Put(
                "Sign",
                s.Shared("mesh villain sign", Sign),
                ContentStore.Shared("villain neon", static () => Surface.Lamp("villain neon", Violet, 0.9f)),
                goal,
                new Vector3(0, RoofHeight, 6.5f)
            )
            .WithoutShadow();
        s.Put("Board", s.Shared("mesh villain board", Board), Paints.Matte, goal, new Vector3(0, RoofHeight, 7));
        s.Put("Rays", s.Shared("mesh villain rays", Rays), Paints.Banner, goal, new Vector3(0, RoofHeight, 7)).WithoutShadow();
        s.Object("Stop", goal, new Vector3(0, RoofHeight + 9 * size, 7)).Add<BoxCollider>().Size = new Vector3(19, 18 * size, 0.6f);
        ThrowTargets.AddVillain(
            s,
            goal,
            new Vector3(0, RoofHeight, 0),
            new Vector3(15, 14 * size, 9),
            2.6f,
            fall: new(0, 0.3f, 1),
            ground: [Color.Hex("2FA8A6"), Color.Hex("58CFC2"), Color.Hex("F2D3A8")]
        );
        // The painted face disappears when the target is hit. Near the camera it would be cut off and hide the villain.
        var face = s.Put("Face", s.Shared("mesh villain face", Face), Paints.Banner, goal, new Vector3(0, RoofHeight, 7)).WithoutShadow();
        goal.Below<SceneTarget>(inactive: true)!.OnHitEvent.Bind(face, static f => f.SetActive(false));
    }

    /// <summary>
    /// Awnings over the windows, and a trampoline under them: a character who reaches the house is thrown up along the wall
    /// and over the edge of the roof.
    /// </summary>
    private static void AddAwnings(SceneBuilder s, SceneObject goal)
    {
        const float front = -7.4f;
        var cloth = s.Put(
            "Awnings",
            s.Shared("mesh villain awnings", static () => Awnings(8, 2, (int)RoofHeight - 2)),
            Paints.Matte,
            goal,
            new Vector3(0, 0, -6.5f)
        );
        cloth.AddZone(new Vector3(0, RoofHeight / 2, -1.6f), new Vector3(19, RoofHeight, 3));
        var up = cloth.Add<TrampolineTrigger>();
        up.ragdollVelocityAfterBounce = new Vector3(0, 17.5f, 0);
        up.ragdollAngularVelocityMultiplierFactor = 1;
        up.clipsOnTrigger = [ClipType.bounceCartoon];
        // Add a zone above the edge of the roof. It pushes the character toward the villain, however high the trampoline has thrown him.
        const float high = 14;
        var edge = s.Object("Edge", goal, new Vector3(0, RoofHeight + 1.8f + high / 2, front));
        edge.AddZone(default, new Vector3(19, high, 7));
        var over = edge.Add<TrampolineTrigger>();
        over.ragdollVelocityAfterBounce = new Vector3(0, 5, 9);
        over.ragdollAngularVelocityMultiplierFactor = 1;
        edge.SetActive(false);
        up.objectToEnableAfterBounce = edge;
    }

    private static Mesh Awnings(int half, int low, int high)
    {
        const int stripes = 5;
        var mesh = new MeshBuilder(988) { Variation = 0.02f };
        for (var x = -half; x <= half; x += 4)
            for (var y = low; y < high; y += 4)
                for (var i = 0; i < stripes; i++)
                {
                    var at = new Vector3(x + (i - stripes / 2) * 0.54f, y + 2.4f, 0);
                    mesh.Paint(i % 2 == 0 ? Curtains[1] : Palette.White).Beam(at, at + new Vector3(0, -0.65f, -1.3f), 0.54f, 0.1f);
                }
        AddTrampoline(mesh);
        return mesh.Build("villain awnings");
    }

    /// <summary>Adds a trampoline along the whole front wall of the villain's house. It gets steeper toward the wall.</summary>
    private static void AddTrampoline(MeshBuilder mesh)
    {
        const float half = 9.4f;
        const float front = -3.1f;
        const float back = -0.3f;
        const float low = 0.3f;
        const float high = 1.5f;
        const int fields = 6;
        Span<Vector3> line = stackalloc Vector3[4];
        for (var i = 0; i < fields; i++)
        {
            var left = Maths.Lerp(-half, half, i / (float)fields);
            var right = Maths.Lerp(-half, half, (i + 1f) / fields);
            var middle = (left + right) / 2;
            mesh.Paint(i % 2 == 0 ? Color.Hex("2B6FE0") : Color.Hex("3F8BF2"))
                .Beam(new(middle, low, front), new(middle, high, back), right - left, 0.12f);
            for (var step = 0; step < line.Length; step++)
                line[step] = new Vector3(middle, Maths.Lerp(low, high, step / 3f) + 0.12f, Maths.Lerp(front, back, step / 3f));
            mesh.Paint(Palette.White).Chevron(line, 1.1f);
            mesh.Paint(Palette.Steel).Rod(new(left, 0, back), new(left, high, back), 0.1f, 5);
        }
        mesh.Paint(Palette.Yellow).Rod(new(-half, low, front), new(half, low, front), 0.24f, 8);
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back, Striker.FromFront, StrikerArt.Hand, StrikerArt.Pan, StrikerArt.Hammer);

    private Mesh Tower()
    {
        var mesh = new MeshBuilder(982) { Variation = 0.02f };
        mesh.Paint(Color.Hex("C98A6A")).Box(new(0, StartHeight / 2, -5), new(13, StartHeight, 15));
        // Tiles of the roof on which the character waits. Players see them from above before a throw.
        for (var i = 0; i < 80; i++)
            mesh.Paint(i % 2 == i / 8 % 2 ? Color.Hex("B8654A") : Color.Hex("E0A27C"))
                .Box(new(i % 8 * 1.5f - 5.25f, StartHeight + 0.02f, i / 8 * 1.45f - 11.5f), new(1.44f, 0.06f, 1.39f));
        mesh.Paint(Color.Hex("5BB7A8"))
            .Box(new(-4.6f, StartHeight + 0.5f, -1), new(1.8f, 1, 1.8f), 0.12f)
            .Paint(Color.Hex("4E9A5E"))
            .Blob(new(-4.6f, StartHeight + 1.6f, -1), 1, 0.15f);
        mesh.Paint(Palette.Steel);
        foreach (var x in (ReadOnlySpan<float>)[-6.3f, 6.3f])
            mesh.Box(new(x, StartHeight + 0.4f, -5), new(0.4f, 0.8f, 15));
        return mesh.Build("roof tower");
    }

    /// <summary>
    /// The yard in front of the villain's house: tiles that are brightest near the windows, and arrows that point at the house.
    /// </summary>
    private static Mesh Yard()
    {
        const float tile = 2.4f;
        var mesh = new MeshBuilder(989) { Variation = 0.03f };
        for (var row = 0; row < 9; row++)
            for (var column = -5; column <= 5; column++)
            {
                var light = Maths.Clamp01(1.1f - row * 0.09f - Math.Abs(column) * 0.08f);
                var color = Color.Lerp(Color.Hex("7E5A78"), (row + column & 1) == 0 ? Color.Hex("F0B478") : Color.Hex("DB9A68"), light);
                mesh.Paint(color.WithAlpha(0.25f + 0.35f * light))
                    .Box(new(column * tile, 0.02f, -7.6f - row * tile), new(tile, 0.06f, tile));
            }
        // Arrows toward the villain's house.
        var arrows = new Vector3[8];
        for (var i = 0; i < arrows.Length; i++)
            arrows[i] = new Vector3(0, 0.09f, i * tile - 26);
        return mesh.Paint(Palette.Yellow).Chevron(arrows, 3.6f).Build("villain yard");
    }

    /// <summary>A low roof with rows of round tiles and a hatch.</summary>
    private static Mesh LowRoof(int kind) => ContentStore.Shared($"mesh low roof {kind}", () =>
    {
        const float tile = 1.15f;
        // The lower end of a tile is round.
        Span<Vector3> outline =
        [
            new(0.53f, 0, 0.9f),
            new(0.53f, 0, 0),
            new(0.45f, 0, -0.3f),
            new(0.25f, 0, -0.5f),
            new(0, 0, -0.56f),
            new(-0.25f, 0, -0.5f),
            new(-0.45f, 0, -0.3f),
            new(-0.53f, 0, 0),
            new(-0.53f, 0, 0.9f),
        ];
        var mesh = new MeshBuilder(983) { Variation = 0.06f };
        var tiles = Tiles[kind];
        mesh.Paint(Color.Hex("E59A74"))
            .Box(new(0, 2.6f, 0), new(13, 5.2f, 11))
            .Paint(Color.Hex("5E9AA6"))
            .Box(new(0, 5.4f, 0), new(13.8f, 0.5f, LowRoofLength), 0.1f);
        for (var row = 0; row < 10; row++)
            for (var i = 0; i < 12; i++)
            {
                var color = tiles[(i * 5 + row * 3) % tiles.Length];
                mesh.Paint(color).Push().Move((i - 5.75f + row % 2 * 0.5f) * tile, 5.7f, 5.2f - row * tile).Turn(6, 0, 0);
                // Tiles are lighter at the edge, and some have moss.
                mesh.Face(-Vector3.UnitY, outline)
                    .Paint(Color.Lerp(color, Palette.White, 0.3f))
                    .Face(
                        -Vector3.UnitY,
                        new(0.4f, 0.008f, -0.22f),
                        new(0.2f, 0.008f, -0.42f),
                        new(-0.2f, 0.008f, -0.42f),
                        new(-0.4f, 0.008f, -0.22f),
                        new(0, 0.008f, -0.34f)
                    );
                if ((i * 7 + row * 5) % 9 == 0)
                    mesh.Paint(Color.Hex("7FB05A"))
                        .Face(
                            -Vector3.UnitY,
                            new(-0.3f, 0.01f, 0.5f),
                            new(0.1f, 0.01f, 0.56f),
                            new(0.34f, 0.01f, 0.2f),
                            new(-0.1f, 0.01f, 0.1f)
                        );
                mesh.Pop();
            }
        // Add gutters along both edges of the roof.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Color.Hex("FBE9C8")).Box(new(0, 5.6f, side * (LowRoofLength / 2 - 0.15f)), new(13.8f, 0.25f, 0.3f), 0.05f);
        // Add a roof hatch with light in it.
        return mesh.Paint(Color.Hex("FBE9C8"))
            .Box(new(2.6f, 5.72f, -3), new(1.7f, 0.1f, 1.5f))
            .Paint(Curtains[0])
            .Box(new(2.6f, 5.76f, -3), new(1.3f, 0.08f, 1.1f))
            .Build($"low roof {kind}");
    });

    /// <summary>
    /// Chimneys, flower boxes and cats on a low roof. They are not part of the roof's mesh, so that they can disappear when they cover a
    /// character who sits on the roof.
    /// </summary>
    private static Mesh RoofOrnaments(int kind) => ContentStore.Shared($"mesh roof ornaments {kind}", () =>
    {
        var mesh = new MeshBuilder(992) { Variation = 0.06f };
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-2.7f, 4.9f), (5.2f, 1)])
            mesh.Paint(Color.Hex("C8604C"))
                .Box(new(x, 6.1f, z), new(1, 1, 0.8f))
                .Paint(Color.Hex("FBE9C8"))
                .Box(new(x, 6.6f, z), new(1.2f, 0.16f, 1))
                .Paint(Palette.Dark)
                .Box(new(x, 6.68f, z), new(0.7f, 0.04f, 0.5f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 3; i++)
            {
                // The boxes hang outside the edge of the roof. On the roof, they would hide a character who has stopped at the edge.
                var at = new Vector3(side * 7.25f, 5.2f, i * 3.6f - 4 + side);
                mesh.Paint(Color.Hex("C8604C"))
                    .Box(at, new(0.7f, 0.5f, 1.7f), 0.05f)
                    .Paint(Color.Hex("5FAE5A"))
                    .Blob(at + new Vector3(0, 0.35f, 0), new Vector3(0.4f, 0.3f, 0.85f), 0.1f, 0);
                for (var flower = -1; flower <= 1; flower++)
                    mesh.Paint(Curtains[(i + flower + kind + 4) % Curtains.Length])
                        .Blob(at + new Vector3(side * -0.15f, 0.6f, flower * 0.5f), 0.17f, 0.05f, 0);
            }
            AddCat(mesh, new Vector3(side * 6.6f, 5.65f, side * 2.6f + kind - 1), side > 0 ? Palette.Dark : Palette.ConeOrange);
        }
        return mesh.Build($"roof ornaments {kind}");
    });

    private static void AddCat(MeshBuilder mesh, Vector3 at, Color fur)
    {
        mesh.Push()
            .Move(at)
            .Paint(fur)
            .Blob(new(0, 0.35f, 0), new Vector3(0.26f, 0.38f, 0.3f), 0, 1)
            .Blob(new(0, 0.85f, -0.12f), 0.24f, 0, 1)
            .Rod(new(0, 0.1f, 0.25f), new(0.35f, 0.5f, 0.5f), 0.06f, 5);
        foreach (var x in (ReadOnlySpan<float>)[-0.13f, 0.13f])
            mesh.Paint(fur).Cone(new(x, 1, -0.12f), 0.09f, 0.2f, 4).Paint(Palette.Yellow).Blob(new(x * 0.75f, 0.9f, -0.33f), 0.045f, 0, 0);
        mesh.Pop();
    }

    /// <summary>Lamps on a string along the gutters.</summary>
    private static Mesh RoofLamps()
    {
        var mesh = new MeshBuilder(990) { Variation = 0 };
        for (var i = 0; i < 12; i++)
            mesh.Paint(Lamps[i % Lamps.Length]).Blob(new((i - 5.5f) * 1.15f, 5.86f, -LowRoofLength / 2 + 0.1f), 0.13f, 0, 0);
        return mesh.Build("roof lamps");
    }

    private static Mesh VillainHouse => ContentStore.Shared("mesh villain house", static () =>
    {
        var mesh = new MeshBuilder(984) { Variation = 0.02f };
        mesh.Paint(Color.Hex("C4596A"))
            .Box(new(0, RoofHeight / 2, 1), new(20, RoofHeight, 15))
            .Paint(Color.Hex("F2D3A8"))
            .Box(new(0, RoofHeight - 0.3f, 1), new(21, 0.7f, 16), 0.1f);
        for (var row = 0; row < 8; row++)
            mesh.Paint(row % 2 == 0 ? Color.Hex("3CBDB4") : Color.Hex("2FA8A6"))
                .Box(new(0, RoofHeight + 0.09f, row * 2 - 6), new(20.4f, 0.08f, 1.94f));
        // Ledges between the floors, and corner stones.
        for (var y = 1.2f; y < RoofHeight - 2; y += 4)
            mesh.Paint(Color.Hex("F2D3A8")).Box(new(0, y, -6.6f), new(20.6f, 0.35f, 0.5f), 0.08f);
        for (var i = 0; i < 12; i++)
            foreach (var x in (ReadOnlySpan<float>)[-9.6f, 9.6f])
                mesh.Paint(Color.Hex("E7B98E")).Box(new(x, 0.6f + i, -6.55f), new(i % 2 == 0 ? 1.6f : 1, 0.8f, 0.3f), 0.04f);
        for (var i = 0; i < 60; i++)
            mesh.Paint(i % 3 == 0 ? Color.Hex("D87482") : Color.Hex("AC4658"))
                .Box(new(i * 7 % 19 - 9, 0.7f + i * 11 % 24 * 0.5f, -6.52f), new(0.8f, 0.28f, 0.06f));
        mesh.Paint(Palette.Steel).Rod(new(6, 0, -6.8f), new(6, RoofHeight, -6.8f), 0.16f, 6);
        return mesh.Build("villain house");
    });

    /// <summary>The roof where the villain trains: tiles, a ring with a star, plants and weights.</summary>
    private static Mesh Terrace()
    {
        const float tile = 1.5f;
        const float ring = 3.6f;
        var mesh = new MeshBuilder(991) { Variation = 0.03f };
        for (var row = 0; row < 9; row++)
            for (var column = -6; column <= 6; column++)
                mesh.Paint((row + column & 1) == 0 ? Color.Hex("2FA8A6") : Color.Hex("58CFC2"))
                    .Box(new(column * tile, 0, row * tile - 6.1f), new(tile - 0.06f, 0.04f, tile - 0.06f));
        for (var i = 0; i < 28; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Violet).Beam(On(i, ring), On(i + 1, ring), 0.5f, 0.03f);
        mesh.Paint(Palette.Yellow);
        for (var i = 0; i < 5; i++)
            mesh.Face(-Vector3.UnitY, new(0, 0.05f, 0), On(i * 5.6f - 2.8f, 1), On(i * 5.6f, 2.5f), On(i * 5.6f + 2.8f, 1));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 3; i++)
            {
                var at = new Vector3(side * (4.6f + i % 2 * 0.5f), 0, i * 2.6f - 4.6f);
                mesh.Paint(Color.Hex("E8744E"))
                    .Cylinder(at, 0.5f, 0.6f, 10)
                    .Paint(Color.Hex("FBE9C8"))
                    .Cylinder(at + new Vector3(0, 0.55f, 0), 0.56f, 0.12f, 10)
                    .Paint(Color.Hex("4FA85A"))
                    .Blob(at + new Vector3(0, 1, 0), 0.6f, 0.12f);
                for (var flower = 0; flower < 4; flower++)
                    mesh.Paint(Curtains[(i + flower) % Curtains.Length])
                        .Blob(at + new Vector3(MathF.Sin(flower * 1.6f) * 0.45f, 1.2f + flower % 2 * 0.2f, -0.35f), 0.14f, 0, 0);
            }
            // The weights with which the villain trains.
            mesh.Paint(Palette.Dark)
                .Rod(new(side * 2.6f, 0.3f, -5.2f), new(side * 3.8f, 0.3f, -5.6f), 0.07f, 6)
                .Blob(new(side * 2.6f, 0.3f, -5.2f), 0.3f, 0, 1)
                .Blob(new(side * 3.8f, 0.3f, -5.6f), 0.3f, 0, 1);
        }
        return mesh.Build("villain terrace");

        static Vector3 On(float step, float radius)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 28);
            return new Vector3(sin * radius, 0.05f, cos * radius);
        }
    }

    private static Material Lit =>
        ContentStore.Shared("lit windows", static () => new Surface { Light = SurfaceLight.Unlit }.Make("lit windows"));

    private static Mesh Windows(int half, int low, int high)
    {
        var mesh = new MeshBuilder(987) { Variation = 0 };
        for (var x = -half; x <= half; x += 4)
            for (var y = low; y < high; y += 4)
                AddWindow(mesh, new Vector3(x, y + 0.6f, 0), Math.Abs(x / 4 * 7 + y / 4 * 3 + 1));
        return mesh.Build("windows");
    }

    /// <summary>Adds a lit window. Behind most windows somebody is at home.</summary>
    private static void AddWindow(MeshBuilder mesh, Vector3 at, int kind)
    {
        mesh.Push().Move(at).Paint(Color.Hex("FBE9C8")).Box(default, new(2.3f, 2.5f, 0.08f));
        var isDark = kind % 5 == 0;
        mesh.Paint(isDark ? Color.Hex("3A3560") : Curtains[kind % Curtains.Length]).Box(new(0, 0, -0.04f), new(1.95f, 2.1f, 0.08f));
        mesh.Paint(isDark ? Color.Hex("565088") : Shadow);
        if (kind % 4 == 1)
            mesh.Box(new(0.25f, -0.6f, -0.09f), new(0.7f, 0.9f, 0.02f), 0)
                .Blob(new(0.25f, 0.15f, -0.09f), new Vector3(0.3f, 0.34f, 0.02f), 0);
        else if (kind % 4 == 2)
            mesh.Blob(new(-0.4f, -0.7f, -0.09f), new Vector3(0.42f, 0.32f, 0.02f), 0)
                .Blob(new(-0.05f, -0.35f, -0.09f), new Vector3(0.2f, 0.2f, 0.02f), 0)
                .Rod(new(-0.78f, -0.7f, -0.09f), new(-0.9f, 0, -0.09f), 0.05f, 4);
        mesh.Paint(Color.Hex("FBE9C8"))
            .Box(new(0, 0, -0.11f), new(0.12f, 2.1f, 0.04f))
            .Box(new(0, 0.35f, -0.11f), new(1.95f, 0.12f, 0.04f))
            .Pop();
    }

    private static Mesh Board() =>
        new MeshBuilder(985) { Variation = 0 }
            .Paint(Color.Hex("4A2FA0"))
            .Box(new(0, 9, 0), new(18, 12, 0.5f), 0.15f)
            .Paint(Palette.Dark)
            .Beam(new(-6, 0, 0), new(-6, 4, 0), 0.5f)
            .Beam(new(6, 0, 0), new(6, 4, 0), 0.5f)
            .Build("villain board");

    /// <summary>
    /// Rays behind the villain's head. A character who jumps in front of them stands out, because they are darker than he is.
    /// </summary>
    private static Mesh Rays()
    {
        var mesh = new MeshBuilder(984) { Variation = 0 };
        const int rays = 24;
        var middle = new Vector3(0, 5.5f, -0.28f);
        for (var i = 0; i < rays; i++)
            mesh.Paint((i % 2 == 0 ? Color.Hex("2B86D4") : Color.Hex("45A4EC")).WithAlpha(0))
                .Face(middle + Vector3.UnitZ, middle, Edge(i), Edge(i + 1));
        return mesh.Build("villain rays");

        // Returns the point where a ray ends, at the edge of the sign behind the villain.
        Vector3 Edge(int ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / rays);
            var far = Math.Min(8.8f / Math.Max(Math.Abs(sin), 0.001f), (cos > 0 ? 9.3f : 2.3f) / Math.Max(Math.Abs(cos), 0.001f));
            return middle + new Vector3(sin, cos, 0) * far;
        }
    }

    /// <summary>The villain's face on a target. It shows from afar whom to hit.</summary>
    private static Mesh Face()
    {
        var mesh = new MeshBuilder(984) { Variation = 0 }.Move(0, 9.4f, -0.3f).Scale(0.86f);
        Color skin = Color.Hex("8A45D6");
        Color shade = Color.Hex("3B1C70");
        mesh.Push().Turn(90, 0, 0);
        foreach (
            var (color, radius, before) in (ReadOnlySpan<(Color, float, float)>)
                [(Palette.CarRed, 5.1f, 0.04f), (Palette.White, 4.4f, 0.08f), (Palette.Yellow, 3.7f, 0.12f)]
        )
            mesh.Paint(color.WithAlpha(0)).Cylinder(new(0, -before, 0), radius, 0.02f, 32);
        mesh.Pop()
            .Paint(shade.WithAlpha(0))
            .Box(new(0, 0, -0.2f), new(4.5f, 5.1f, 0.1f), 0.04f)
            .Paint(skin.WithAlpha(0))
            .Box(new(0, 0, -0.26f), new(4.1f, 4.7f, 0.1f), 0.04f);
        // Add two teeth that point up from the villain's lower lip.
        mesh.Paint(shade.WithAlpha(0)).Box(new(0, -1.4f, -0.34f), new(2.7f, 0.8f, 0.04f)).Paint(Palette.White.WithAlpha(0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * 0.8f, -1.35f, -0.38f), new(0.5f, 0.7f, 0.04f))
                .Box(new(side * 0.95f, 0.45f, -0.34f), new(1.25f, 1.1f, 0.04f));
            mesh.Paint(Palette.Dark.WithAlpha(0)).Box(new(side * 0.7f, 0.3f, -0.38f), new(0.5f, 0.6f, 0.04f));
            mesh.Push()
                .Move(side * 0.98f, 1.2f, -0.42f)
                .Turn(0, 0, side * 22)
                .Box(default, new(1.9f, 0.55f, 0.04f))
                .Pop()
                .Paint(Palette.White.WithAlpha(0));
        }
        return mesh.Build("villain face");
    }

    /// <summary>The frame of the villain's sign, made of neon light.</summary>
    private static Mesh Sign()
    {
        var mesh = new MeshBuilder(986) { Variation = 0 };
        Vector3[] frame = [new(-8.4f, 3.6f, 0), new(8.4f, 3.6f, 0), new(8.4f, 14.4f, 0), new(-8.4f, 14.4f, 0)];
        for (var i = 0; i < 4; i++)
            mesh.Rod(frame[i], frame[(i + 1) % 4], 0.2f, 6);
        return mesh.Build("villain sign");
    }
}
