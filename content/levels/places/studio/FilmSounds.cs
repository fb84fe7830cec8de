/*
 * Sets up three independent sources of sound: a director object with clips for start, win and
 * failure, two cheering stands beside the course, and a trigger volume behind its end that plays
 * the fanfare.
 */
namespace GameContent;

/// <summary>The sounds of a film set: the director, the audience, and a fanfare for take-off.</summary>
internal static class FilmSounds
{
    public static void Build(SceneBuilder s, SceneObject scenery, Vector3 end)
    {
        var director = s.Object("Director", scenery).Add<MovieCrewSounds>();
        director.levelStart = [GameSounds.Clip(ClipType.slap)];
        director.levelWin = [DriverVoice.Cheer];
        director.levelFail = [DriverVoice.Ow];
        // One flag per level, all set to true below. Without a level selection instance the array
        // is empty.
        director.useStartSound = new bool[LevelSelectController.Instance?.levelParameters.Length ?? 0];
        Array.Fill(director.useStartSound, true);

        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var stand = s.Object("Public", scenery, new Vector3(side * 24, 4, 70));
            var crowd = stand.Add<PlayAudio>();
            crowd.audioSource = stand.Add<AudioSource>();
            crowd.audioSource.Clip = DriverVoice.Cheer;
            crowd.audioSource.SpatialBlend = 1;
            crowd.audioSource.MinDistance = 20;
            crowd.audioSource.MaxDistance = 120;
            // The left stand starts after 1 and the right one after 3, so that they don't begin in
            // unison.
            crowd.delay = 2 + side;
            crowd.loop = true;
            crowd.rand = 0.6f;
            crowd.checkIsPlaying = true;
            crowd.intervalRange = [2, 5];
        }
        Course.AddVolume<TriggerPlayAudio>(s, end + new Vector3(0, 4, 10)).audioClips = [GameSounds.Clip(ClipType.fanfare)];
    }
}
