namespace Game;

/// <summary>A bystander or an enemy who speaks when it appears, or when a run starts.</summary>
public sealed class BubbleEnemy : Component, IBubblePlacer
{
    public Transform?[] heads = [];
    public string[] emoji = [];

    /// <summary>Names of the pictures that the character's speech bubble shows at the start of a run. Can be empty.</summary>
    public string[] emojiStartGameplay = [];

    public int emojiNumberMin = 2;
    public int emojiNumberMax = 4;
    public bool showOnStart;
    public bool showOnTap;

    private bool bubbleShowed;

    public Transform? GetHead() => BubbleHeads.Find(heads);

    public bool IsHead() => heads.Length > 0 && heads[0] != null;

    protected override void OnCreated()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += StartGameplay;
    }

    protected override void OnFirstFrame()
    {
        if (!showOnStart || bubbleShowed)
            return;
        bubbleShowed = true;
        Speak(false, emoji);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= StartGameplay;
    }

    private void StartGameplay()
    {
        if (showOnTap)
            Speak(true, emojiStartGameplay.Length > 0 ? emojiStartGameplay : emoji);
    }

    private void Speak(bool change, string[] names) => BubblesManager.Instance?.ShowBubble(
        change, false, this, names, Math.Min(names.Length, emojiNumberMin), Math.Min(names.Length, emojiNumberMax), false, 1, 1.5f, true);
}
