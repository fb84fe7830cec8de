namespace Game;

/// <summary>Selects what the character does when the player taps the screen. Each level has its own setting.</summary>
public sealed class SelectedCharacterController : Component
{
    /// <summary>Settings for each level.</summary>
    public List<CharacterSettings> settings = [];

    protected override void OnCreated()
    {
        var level = LevelSelectController.CurrentLevelIndex;
        if (level >= settings.Count || Get<RagdollController>() is not { } character)
            return;
        var chosen = settings[level];
        if (chosen.ballSelectionsPerLevel != null)
        {
            chosen.ballSelectionsPerLevel.Initialize();
            chosen.ballSelectionsPerLevel.Object.SetActive(true);
        }
        character.kickDelay = chosen.kickDelay;
        character.onTapAnimation = chosen.onTapAnimationsPerLevel;
    }

    public sealed class CharacterSettings
    {
        public string onTapAnimationsPerLevel = "";

        /// <summary>Time from the start of the kick animation until the ball is launched, in seconds.</summary>
        public float kickDelay = 0.5f;
        public BallSelection? ballSelectionsPerLevel;
    }
}
