/*
 * Drives one level's spoken comments with a small state machine that polls GameManager in
 * FrameStep. OnFirstFrame starts the level-start comment; FrameStep starts one more when a run
 * begins and one when it ends, then switches the component off. Each comment is a routine that
 * waits out its delay and checks the sound setting only then. PickAnother chooses the index,
 * except after a win, where the draw is free and may repeat.
 */
namespace Game;

/// <summary>
/// Plays a spoken comment when the level starts, when the run starts and when it ends. Never repeats the last one.
/// </summary>
public sealed class AudioClipPlayerPexu : Component
{
    public enum State
    {
        waitingForGameplayStart = 0,
        waitingForGameplayEnd = 1,
        scriptDisabled = 2,
    }

    private const int FramesBeforeFirstLine = 5;

    // The last spoken comments, so that none is repeated. Static, because a restart of the level reloads the scene.
    private static int lastOnLevelStartIndex = -1;
    private static int lastOnGameplayStartIndex = -1;
    private static int lastOnGameplayEndIndex = -1;

    public AudioEntity[] audioClipsOnLevelStart = [];
    public float delayOnLevelStart;
    public bool disableOnLevelStartAfterGameplayStart;

    /// <summary>Index of the spoken comment for the first level start after installation, or -1 for a random one.</summary>
    public int forceOnLevelStartClipIndexAtFirstGame = -1;
    public AudioEntity[] audioClipsOnGameplayStart = [];
    public float delayOnGameplayStart;
    public AudioEntity[] audioClipsOnGameplayEnd = [];
    public float delayOnGameplayEnd;
    public AudioEntity[] audioClipsOnGameplayEndLevelWin = [];
    public float delayOnGameplayEndLevelWin;

    private AudioSource? onLevelStartAudioSource;
    private int rnd;
    private State state;

    protected override void OnFirstFrame()
    {
        state = State.waitingForGameplayStart;
        if (audioClipsOnLevelStart.Length > 0)
            StartRoutine(CommentLevelStart());
    }

    private IEnumerator CommentLevelStart()
    {
        for (var i = 0; i < FramesBeforeFirstLine; i++)
            yield return Wait.EndOfFrame;
        yield return Wait.Seconds(delayOnLevelStart);
        if (!SfxManager.AudioEnabled)
            yield break;
        var forced = forceOnLevelStartClipIndexAtFirstGame;
        // The cast to uint turns a negative index into a huge number, so -1 fails the range check
        // just like an index past the end. A forced index is also stored as the last one, so that
        // the next draw among several clips avoids it.
        if ((uint)forced < (uint)audioClipsOnLevelStart.Length && GameManager.Instance is { AttemptsPerLevel: 0 })
            rnd = lastOnLevelStartIndex = forced;
        else
            rnd = PickAnother(audioClipsOnLevelStart, ref lastOnLevelStartIndex);
        audioClipsOnLevelStart[rnd].Play(Object, -1, -1);
        // Fetched only after Play, because Play adds the source to this object if the entity has
        // none yet.
        onLevelStartAudioSource = Get<AudioSource>();
    }

    protected override void FrameStep()
    {
        switch (state)
        {
            case State.waitingForGameplayStart when GameManager.inGameplay:
                state = State.waitingForGameplayEnd;
                if (audioClipsOnGameplayStart.Length > 0)
                    StartRoutine(CommentRunStart());
                if (disableOnLevelStartAfterGameplayStart)
                    onLevelStartAudioSource.OrNone()?.Stop();
                break;
            case State.waitingForGameplayEnd when !GameManager.inGameplay:
                state = State.scriptDisabled;
                // The result is read in the same step that sees the run end, so it must be set
                // before inGameplay turns false. A win without win clips stays silent and doesn't
                // fall back to the other end comments.
                if (GameManager.win)
                {
                    if (audioClipsOnGameplayEndLevelWin.Length > 0)
                        StartRoutine(CommentWin());
                }
                else if (audioClipsOnGameplayEnd.Length > 0)
                {
                    StartRoutine(CommentRunEnd());
                }
                break;
            case State.scriptDisabled:
                Enabled = false;
                break;
        }
    }

    private IEnumerator CommentRunStart()
    {
        yield return Wait.Seconds(delayOnGameplayStart);
        if (SfxManager.AudioEnabled)
            audioClipsOnGameplayStart[rnd = PickAnother(audioClipsOnGameplayStart, ref lastOnGameplayStartIndex)].Play(Object, -1, -1);
    }

    private IEnumerator CommentRunEnd()
    {
        yield return Wait.Seconds(delayOnGameplayEnd);
        if (SfxManager.AudioEnabled)
            audioClipsOnGameplayEnd[rnd = PickAnother(audioClipsOnGameplayEnd, ref lastOnGameplayEndIndex)].Play(Object, -1, -1);
    }

    private IEnumerator CommentWin()
    {
        yield return Wait.Seconds(delayOnGameplayEndLevelWin);
        if (SfxManager.AudioEnabled)
            audioClipsOnGameplayEndLevelWin[rnd = Chance.Range(0, audioClipsOnGameplayEndLevelWin.Length)].Play(Object, -1, -1);
    }

    /// <summary>
    /// Draws until the index differs from the last one, then stores it in the caller's static
    /// field. The array must not be empty. A single clip returns 0 at once, because the loop could
    /// not end if the last index were 0. With three clips and a last index of 1, the result is 0 or
    /// 2. The initial -1 matches no index, so the first draw is free.
    /// </summary>
    private static int PickAnother(AudioEntity[] lines, ref int last)
    {
        if (lines.Length == 1)
            return 0;
        int index;
        do
            index = Chance.Range(0, lines.Length);
        while (index == last);
        return last = index;
    }
}
