/*
 * Adds the bell and the storm to a fight scene and builds their meshes in code. ArenaLevel calls
 * AddBell for each fight, but AddStorm only for an opponent who brings one. Both methods just
 * create and connect objects: AnimController later rings the bell, and Lightning gets the bolts,
 * the light and the thunder to work with. Clips, meshes and the glowing material go through
 * ContentStore.Shared under a text key, so different content needs different keys.
 */
namespace GameContent;

/// <summary>Moving objects and sounds around the ring.</summary>
internal static class ArenaProps
{
    /// <summary>
    /// Names the clip and is also what AnimController looks for, so the three uses must stay equal.
    /// </summary>
    private const string Ring = "Ring";
    private const int Bolts = 4;

    /// <summary>Adds the bell that opens the fight.</summary>
    public static void AddBell(SceneBuilder s, Vector3 at)
    {
        var stand = s.Put("BellStand", BellStand, Paints.Matte, null, at, size: 1.5f);
        // The clip finds this child by its name, "Bell". The mesh has its top at y = 0, so the
        // bell swings from where it hangs, just below the crossbar.
        s.Put("Bell", Bell, Paints.Gold, stand, new Vector3(0, 1.62f, 0));
        var clip = ContentStore.Shared(
            "clip bell",
            static () =>
                new AnimationClip(Ring).Turn(
                    "Bell",
                    (0, default),
                    (0.12f, new(0, 0, 34)),
                    (0.36f, new(0, 0, -30)),
                    (0.6f, new(0, 0, 22)),
                    (0.84f, new(0, 0, -14)),
                    (1.08f, new(0, 0, 7)),
                    (1.3f, default)
                )
        );
        var clips = stand.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(clip);
        var strike = stand.Add<SfxPlayHandler>();
        strike.clips = [ClipType.hitmetal];
        var player = stand.Add<AnimController>();
        player.animName = player.onGameplayStartAnimName = Ring;
        player.playOnGameplayStart = true;
        // Ties the sound to the start of the animation, so that the stroke is heard as the bell
        // begins to swing.
        player.OnAnimationStartEvent.Bind(strike, static sound => sound.InvokePlaySfx());
    }

    private static Mesh BellStand => ContentStore.Shared("mesh bell stand", static () =>
    {
        var mesh = new MeshBuilder(331) { Variation = 0.03f };
        mesh.Paint(Palette.Wood);
        // Two posts, 0.76 m apart. The crossbar runs along z and the bell turns about z, so it
        // swings across the bar and not into the posts.
        foreach (var z in (ReadOnlySpan<float>)[-0.38f, 0.38f])
            mesh.Beam(new(0, 0, z), new(0, 1.75f, z), 0.1f);
        return mesh.Beam(new(0, 1.7f, -0.46f), new(0, 1.7f, 0.46f), 0.12f).Build("bell stand");
    });

    private static Mesh Bell => ContentStore.Shared("mesh bell", static () =>
    {
        // Radius and height of the outline, from the rim up to the top. The dark clapper is
        // centred at -0.64, just below the rim at -0.62, so that it can be seen.
        Vector2[] profile =
        [
            new(0.3f, -0.62f),
            new(0.27f, -0.54f),
            new(0.19f, -0.34f),
            new(0.16f, -0.14f),
            new(0.08f, -0.03f),
            new(0.01f, 0),
        ];
        return new MeshBuilder(332) { Variation = 0.02f }
            .Paint(Palette.Gold)
            .Lathe(profile, 14)
            .Paint(Palette.Dark)
            .Blob(new(0, -0.64f, 0), 0.08f, 0, 0)
            .Build("bell");
    });

    public static void AddStorm(SceneBuilder s)
    {
        var storm = s.Object("Storm").Add<Lightning>();
        storm.offMin = 1.5f;
        storm.offMax = 6;
        storm.onMin = 0.2f;
        storm.onMax = 0.6f;
        storm.LightningBolt = s.Object("Bolts", storm.Object);
        // The bolts stand far behind the -x stand, at z = -40, -14, 12 and 38. The turn by 90
        // degrees makes the flat meshes face the camera at +x.
        for (var i = 0; i < Bolts; i++)
            s.Put("Bolt", Bolt(i), Glare, storm.LightningBolt, new Vector3(-105 + i * 4, 0, i * 26 - 40), new Vector3(0, 90, 0))
                .WithoutShadow();
        storm.LightningBolt.SetActive(false);
        // The light is 15 m from the ring's middle, well within its range of 45 m, so a flash
        // reaches the fighters although the bolts are far away.
        storm.light = s.Object("Flash", storm.Object, new Vector3(-9, 12, 0)).Add<Light>();
        storm.light.Kind = LightKind.Point;
        storm.light.Range = 45;
        storm.light.Intensity = 0;
        storm.light.Color = Color.Hex("CFC4FF");
        storm.maxBrightness = 5;
        storm.ThunderAudioA = Thunder(ClipType.thunderShort, 1);
        storm.ThunderAudioB = Thunder(ClipType.thunderLong, 1);
        storm.ThunderAudioC = Thunder(ClipType.thunderShort, 0.8f);
        storm.ThunderAudioD = Thunder(ClipType.thunderLong, 0.85f);

        // Each call adds another source to the same object, so one thunder can still sound when
        // the next starts. The lower pitches make four variants out of two clips.
        AudioSource Thunder(ClipType clip, float pitch)
        {
            var source = storm.Object.Add<AudioSource>();
            source.Clip = GameSounds.Clip(clip);
            source.Pitch = pitch;
            return source;
        }
    }

    /// <summary>A flash of lightning from the clouds to the ground, facing z.</summary>
    private static Mesh Bolt(int kind) => ContentStore.Shared($"mesh bolt {kind}", () =>
    {
        // Each kind has its own seed and its own key; with a common key, all bolts would share one
        // shape.
        var source = new ChanceSource((ulong)(340 + kind));
        var mesh = new MeshBuilder(333) { Variation = 0 }.Paint(Color.White);
        var at = new Vector3(0, 90, 0);
        // Each step goes down by 6 to 12 m, so a bolt has 8 to 15 pieces. The last one may end
        // below 0, which leaves no gap above the ground.
        while (at.Y > 0)
        {
            var next = at + new Vector3(source.Range(-7f, 7f), -source.Range(6f, 12f), 0);
            mesh.Beam(at, next, 0.7f);
            if (source.Range(0, 3) == 0)
                mesh.Beam(at, at + new Vector3(source.Range(-16f, 16f), -12, 0), 0.35f);
            at = next;
        }
        return mesh.Build($"bolt {kind}");
    });

    /// <summary>A material that is brighter than any lit surface.</summary>
    public static Material Glare => ContentStore.Shared("paint glare", static () => Surface.Lamp("glare", Color.White, 3));
}
