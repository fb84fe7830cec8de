namespace GameContent;

/// <summary>Rows of flags beside the start, which wave one after the other until the run begins, and a loudspeaker.</summary>
internal static class StartFlags
{
    private const int Count = 10;

    public static void Build(SceneBuilder s, SceneObject scenery, RampLine ramp)
    {
        var start = ramp.Points()[10];
        var row = s.Object("StartFlags", scenery, start + new Vector3(0, 0.4f, 0));
        for (var i = 0; i < Count; i++)
        {
            var flag = s.Put("Flag", Things.Flag(i), Paints.Airy, row, new Vector3((i % 2 * 2 - 1) * 6.6f, 0, i / 2 * 2.2f));
            var wave = flag.Add<AnimatedObject>();
            wave.loop = true;
            wave.animDuration = 1.2f;
            wave.useRotation = true;
            wave.rotationCurveAdd = Curve.Flat((0, -14), (0.6f, 14), (1.2f, -14));
            flag.Add<DisableObjectBehindPlayer>().posThreshold = -9;
        }
        row.Add<AnimatedObjectDeltaOffset>().deltaOffset = 0.12f;
        var wait = row.Add<AnimatedObjectStateEnabler>();
        // Hide the flags when the run begins, so that the vehicle doesn't get caught in them.
        wait.enableOnBoards = [Board.playMenu];
        wait.disableLoop = true;
        wait.disableObjectsBehindPlayer = true;

        var speaker = row.Add<AudioClipPlayerPexu>();
        speaker.audioClipsOnLevelStart = [Line(ClipType.truckSirens), Line(ClipType.bounceCartoon)];
        speaker.delayOnLevelStart = 0.6f;
        speaker.disableOnLevelStartAfterGameplayStart = true;
        speaker.audioClipsOnGameplayStart = [Line(ClipType.carHitHorn), Line(ClipType.slap)];
        speaker.audioClipsOnGameplayEnd = [Line(ClipType.waterSplash), Line(ClipType.ragdollHitUgh)];
        speaker.audioClipsOnGameplayEndLevelWin = [Line(ClipType.fanfare)];
    }

    private static AudioEntity Line(ClipType clip) => new() { clip = GameSounds.Clip(clip) };
}
