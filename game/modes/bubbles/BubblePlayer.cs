/*
 * Turns game events into emoji bubbles for the player's character. The handlers subscribed in the
 * first frame pick an emoji list and pass it through Speak to BubblesManager, which asks IsHead
 * and GetHead where the bubble belongs. Flags link the handlers: a jump lets the next counted hit
 * replace the current speech, and a win or an earlier ending silences a later loss.
 */
namespace Game;

/// <summary>The player's character speaks about the run.</summary>
public sealed class BubblePlayer : Component, IBubblePlacer
{
    public Transform?[] heads = [];
    public int idleMin = 2;
    public int idleMax = 4;
    public string[] idleEmoji = [];
    public string[] preJumpEmoji = [];
    public string[] jumpEmoji = [];
    public string[] hitEmoji = [];
    public string[] loseEmoji = [];
    public string[] winEmoji = [];

    private bool isJumpEmoji;
    private bool win;
    private bool end;
    private double hitInterval;

    public Transform? GetHead() => BubbleHeads.Find(heads);

    /// <summary>
    /// Looks at the first entry alone. BubblesManager does not place the bubble while this is
    /// false, so heads[0] must be set even if another head is the active one.
    /// </summary>
    public bool IsHead() => heads.Length > 0 && heads[0] != null;

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
        {
            game.OnGameInited += SpeakInMenu;
            game.OnGameplayStart += SpeakAtStart;
        }
        RagdollController.OnStartJumpEvent += SpeakOfJump;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += SpeakAtEnd;
        SceneTarget.sceneWinEventStaticEvent += SpeakOfWin;
        InjuryScript.OnBoneHit += SpeakOfHit;
        BubblesManager.Instance?.Join(this);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
        {
            game.OnGameInited -= SpeakInMenu;
            game.OnGameplayStart -= SpeakAtStart;
        }
        // These events are static, so they would keep calling the destroyed component if it stayed
        // subscribed.
        RagdollController.OnStartJumpEvent -= SpeakOfJump;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= SpeakAtEnd;
        SceneTarget.sceneWinEventStaticEvent -= SpeakOfWin;
        InjuryScript.OnBoneHit -= SpeakOfHit;
    }

    private void Speak(bool change, string[] names, int min, int max, bool increasingInterval, float durationMin, bool loop) =>
        BubblesManager.Instance?.ShowBubble(change, true, this, names, min, max, increasingInterval, durationMin, 1.5f, loop);

    private void SpeakInMenu()
    {
        if (idleEmoji.Length > 0)
            Speak(false, idleEmoji, idleMin, idleMax, false, 0.5f, true);
    }

    private void SpeakAtStart()
    {
        if (preJumpEmoji.Length > 0)
            Speak(true, preJumpEmoji, 2, 2, true, 1, true);
    }

    private void SpeakOfJump()
    {
        Speak(preJumpEmoji.Length == 0, jumpEmoji, 2, 4, true, 1, true);
        isJumpEmoji = true;
    }

    private void SpeakOfHit()
    {
        // Holds the time up to which hits are ignored: a hit at 10 s stores 11, so the next one
        // that counts comes after 11 s.
        if (hitInterval >= Time.SinceLoad)
            return;
        Speak(isJumpEmoji, hitEmoji, 1, 1, false, 0.5f, false);
        isJumpEmoji = false;
        hitInterval = Time.SinceLoad + 1;
    }

    private void SpeakAtEnd()
    {
        if (!win && !end)
            SpeakLast(loseEmoji);
    }

    private void SpeakOfWin(SceneObject target)
    {
        // The end flag is not checked here, so a win also replaces a loss already shown.
        win = true;
        SpeakLast(winEmoji);
    }

    private void SpeakLast(string[] names)
    {
        if (names.Length > 0)
            Speak(true, names, names.Length, names.Length, false, 1, true);
        else
            BubblesManager.Instance?.HideBubble(true);
        end = true;
    }
}
