namespace Game;

/// <summary>The voice of the film crew: a line at the start of selected levels, and one after a won or a lost run.</summary>
public sealed class MovieCrewSounds : Component
{
    public AudioClip[] levelStart = [];
    public AudioClip[] levelFail = [];
    public AudioClip[] levelWin = [];

    /// <summary>Whether the film crew says something at the start, for each level.</summary>
    public bool[] useStartSound = [];

    private AudioSource? audioSource;

    protected override IEnumerator FirstFrameRoutine()
    {
        audioSource = Object.Add<AudioSource>();
        TakeOneOf(levelStart);
        if (GameManager.Instance is { } manager)
            manager.OnGameplayStop += HandleGameplayStop;
        yield return Wait.RealSeconds(Chance.Range(1f, 2f));
        if (SfxManager.Instance is { sfxEnabled: true }
            && LevelSelectController.Instance is { } levels
            && useStartSound.Length >= levels.levelParameters.Length
            && useStartSound[LevelSelectController.CurrentLevelIndex])
            audioSource.Play();
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } manager)
            manager.OnGameplayStop -= HandleGameplayStop;
    }

    public void HandleGameplayStop()
    {
        TakeOneOf(GameManager.win ? levelWin : levelFail);
        if (SfxManager.Instance is { sfxEnabled: true })
            audioSource!.Play();
    }

    private void TakeOneOf(AudioClip[] lines)
    {
        if (lines.Length > 0)
            audioSource!.Clip = lines[Chance.Range(0, lines.Length)];
    }
}
