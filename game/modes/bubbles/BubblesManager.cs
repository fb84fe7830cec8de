using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Owns the speech bubbles and their pictures, and keeps each bubble at its speaker's head.</summary>
public sealed class BubblesManager : Component
{
    private static readonly EditionSet Silent = new(Balls, Brisolt, Estrago);

    private static BubblesManager? instance;

    /// <summary>The camera that shows the speaking characters. It determines where their speech bubbles appear on the canvas.</summary>
    public Camera? uiCamera;

    /// <summary>The canvas that holds the bubbles.</summary>
    public RectTransform? canvas;

    public Bubble? playerBubble;

    /// <summary>Speech bubbles for all characters except the player's.</summary>
    public Bubble[] otherBubbles = [];

    public Sprite[] emoji = [];

    private readonly Dictionary<string, Sprite> emojiDic = [];
    private bool playerShowed;

    public static BubblesManager? Instance => SceneSingleton.Find(ref instance);

    public static bool bubblesEnabled { get; private set; }

    protected override void OnCreated()
    {
        instance = this;
        bubblesEnabled = !Silent.HasCurrent;
        foreach (var sprite in emoji)
            emojiDic[sprite.Name] = sprite;
        NewCarCounterManager.SelectedCarEvent += CarSelected;
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= CarSelected;

    private void CarSelected(CarSettings car)
    {
        if (NewCarCounterManager.Instance?.CarScript?.Below<BubblePlayer>(inactive: true) is { } speaker)
            ChangePlayerAnchors(speaker);
    }

    /// <param name="change">Whether to replace what the speaker is already saying.</param>
    public void ShowBubble(
        bool change, bool isPlayer, IBubblePlacer placer, string[] emojiNames, int min, int max,
        bool increasingInterval, float durationMin, float durationMax, bool loop)
    {
        if (!bubblesEnabled)
            return;
        var speech = new BubbleSpeech(emojiNames, min, max, durationMin, durationMax, increasingInterval, loop);
        Bubble? bubble;
        if (isPlayer)
        {
            playerShowed = true;
            bubble = playerBubble.OrNone();
        }
        else
        {
            bubble = change ? Array.Find(otherBubbles, other => other.isShowed && other.placer == placer) : null;
            change = bubble is not null;
            bubble ??= Array.Find(otherBubbles, static other => !other.isShowed);
        }
        if (bubble is null)
            return;
        bubble.placer = placer;
        if (change)
            bubble.Change(speech);
        else
            bubble.Show(speech);
        Place(bubble, true);
    }

    public void HideBubble(bool isPlayer)
    {
        if (isPlayer)
            playerBubble.OrNone()?.Hide();
    }

    public void ChangePlayerAnchors(IBubblePlacer placer)
    {
        if (playerShowed && playerBubble != null)
            playerBubble.placer = placer;
    }

    /// <summary>
    /// Called when the player's character appears. If the player's speech bubble is already visible, it is attached to this character.
    /// </summary>
    internal void Join(IBubblePlacer placer)
    {
        if (playerBubble.OrNone() is { isShowed: true } bubble)
            bubble.placer = placer;
    }

    public Sprite? GetSprite(string name) => emojiDic.GetValueOrDefault(name);

    public Vector2 GetCanvasPos(Transform target) =>
        canvas == null || uiCamera == null ? Vector2.Zero : WorldToCanvasPosition(canvas, uiCamera, target.Position);

    public static Vector2 WorldToCanvasPosition(RectTransform canvas, Camera camera, Vector3 position) => canvas.PlaceOf(position, camera);

    public static bool IsTargetVisible(Camera camera, Transform? target) => target != null && camera.Sees(target.Position);

    protected override void FrameStep()
    {
        if (!bubblesEnabled)
            return;
        if (playerBubble != null)
            Place(playerBubble, !GameManager.inGameplay);
        foreach (var bubble in otherBubbles)
        {
            if (!bubble.isShowed)
                continue;
            var head = Place(bubble, !GameManager.inGameplay);
            if (GameManager.inGameplay && head is not null && uiCamera != null && !IsTargetVisible(uiCamera, head))
                bubble.Hide();
        }
    }

    private Transform? Place(Bubble bubble, bool instant)
    {
        // Show no bubble if the speaker was removed together with its level or vehicle.
        if (
            bubble.placer is not { } placer
            || placer is EngineObject speaker && speaker == null
            || !placer.IsHead()
            || placer.GetHead() is not { } head
        )
            return null;
        var position = GetCanvasPos(head);
        bubble.SetPosition(position.X, position.Y, instant);
        return head;
    }
}
