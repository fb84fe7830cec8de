namespace GameContent;

/// <summary>Animations of the driver while he is not a ragdoll.</summary>
internal static class DriverClips
{
    public static void AddTo(ClipPlayer player) =>
        AddTo(player, Clip("Idle", ClipWrap.Once, (0, DriverPose.Sit), (0.9f, DriverPose.LeanBack), (2.2f, DriverPose.Sit)));

    /// <summary>Adds the clip of a driver who stands on his seat before the start and waves to the camera behind him.</summary>
    public static void AddWaving(ClipPlayer player)
    {
        var up = BodyPose.Waving with { HipsDown = -0.78f };
        var tilted = BodyPose.Waving with { HipsDown = -0.78f, RightForeArm = new(0, 0, 22) };
        AddTo(
            player,
            PoseClips.Make("driver waving", ClipWrap.Once, (0, up), (0.3f, tilted), (0.6f, up), (0.9f, tilted), (1.2f, up), (2.4f, up))
        );
    }

    private static void AddTo(ClipPlayer player, AnimationClip idle)
    {
        player.AddClip(idle, "Idle");
        player.AddClip(Clip("Start", ClipWrap.Once, (0, DriverPose.Sit), (0.25f, DriverPose.Duck), (0.7f, DriverPose.LeanBack)));
        player.AddClip(Clip("RideLoop", ClipWrap.Loop, (0, DriverPose.LeanBack), (0.5f, DriverPose.Sit), (1, DriverPose.LeanBack)));
        player.AddClip(Clip("UpAndDown", ClipWrap.Once, (0, DriverPose.Sit), (0.3f, DriverPose.Duck), (0.9f, DriverPose.LeanBack)));
        player.AddClip(
            Clip(
                "Jump",
                ClipWrap.Loop,
                (0, DriverPose.Sit),
                (0.3f, DriverPose.Cheer),
                (1.4f, DriverPose.Cheer),
                (1.8f, DriverPose.LeanBack),
                (2.1f, DriverPose.Sit)
            )
        );
        player.AddClip(Clip("JetpackStart", ClipWrap.Once, (0, DriverPose.Sit), (0.3f, DriverPose.Dive)));
        player.AddClip(Clip("JetpackLoop", ClipWrap.Loop, (0, DriverPose.Dive), (0.25f, DriverPose.Paddle), (0.5f, DriverPose.Dive)));
    }

    /// <summary>Adds clips in which the driver leans into a bend. The further such a clip has run, the more he leans.</summary>
    public static void AddLeans(ClipPlayer player)
    {
        player.AddClip(Clip("RideFastLoop", ClipWrap.Loop, (0, DriverPose.Sit), (0.25f, DriverPose.LeanBack), (0.5f, DriverPose.Sit)));
        foreach (var (side, direction) in (ReadOnlySpan<(string, int)>)[("Left", 1), ("Right", -1)])
        {
            player.AddClip(Clip("RideFast" + side, ClipWrap.Once, (0, DriverPose.Sit), (1, DriverPose.Leaning(direction * 18))));
            player.AddClip(Clip("RideFastSlide" + side, ClipWrap.Once, (0, DriverPose.Sit), (1, DriverPose.Leaning(direction * 36))));
        }
    }

    private static AnimationClip Clip(string name, ClipWrap wrap, params (float Time, Vector3[] Pose)[] keys) =>
        ContentStore.Shared("clip driver " + name, () =>
        {
            var clip = new AnimationClip(name, wrap);
            // Moves the driver's hips down to the seat. He may have stood up in the clip that was played before.
            clip.Move(DriverBody.Paths[DriverBody.Hips], (0, DriverBody.Limbs[DriverBody.Hips].Joint));
            for (var i = 0; i < DriverBody.Paths.Length; i++)
                clip.Turn(DriverBody.Paths[i], Array.ConvertAll(keys, key => (key.Time, key.Pose[i])));
            return clip;
        });
}
