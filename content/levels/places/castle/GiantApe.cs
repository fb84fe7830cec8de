namespace GameContent;

/// <summary>
/// A giant ape at the end of the ramp, which knocks the driver out of his seat. Before the run, the camera shows the ape.
/// </summary>
internal static class GiantApe
{
    private const string Blow = "Blow";

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var ape = s.Put("Ape", CastleThings.Ape, Paints.Matte, scenery, new Vector3(-12.5f, 0, 11), new Vector3(0, -70, 0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put(side < 0 ? "FarArm" : "NearArm", CastleThings.ApeArm, Paints.Matte, ape, new Vector3(side * 3.6f, 8.6f, 0));
        var clips = ape.Add<ClipPlayer>();
        clips.AddClip(new AnimationClip("Drum", ClipWrap.Loop)
            .Turn("FarArm", (0, default), (0.25f, new Vector3(-70, 0, 30)), (0.5f, default), (1, default))
            .Turn("NearArm", (0, default), (0.5f, default), (0.75f, new Vector3(-70, 0, -30)), (1, default)));
        clips.AddClip(
            new AnimationClip(Blow)
                .Turn("FarArm", (0, default), (0.2f, new Vector3(60, 0, 0)), (0.4f, new Vector3(-115, 0, 0)), (1.2f, default))
                .Turn("NearArm", (0, default), (1.2f, default))
        );
        var opening = ape.Add<AnimationBeginningGame>();
        opening.animation = clips;
        opening.animationToPlay = Blow;
        opening.actionTime = 0.2f;
        opening.clipType = ClipType.carHit2;
        var level = ape.Add<KingKongLevel>();
        level.kingKong = s.Object("Face", ape, new Vector3(0, 11, 0));
        // Before the run, the camera follows this point in front of the ape. It stays a little behind the point.
        level.cameraTarget = s.Object("Seen", scenery, new Vector3(-13, 12, -11));
        var player = s.Object("Player", scenery);
        player.Add<SkyboxSphere>();
        level.cameraTarget.Add<OpeningCamera>().player = player.Transform;
    }
}
