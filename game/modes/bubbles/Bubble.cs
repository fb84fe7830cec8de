/*
 * Plays a random selection of a speech's pictures, one at a time, in a bubble that opens and
 * closes around them. Show starts the routine Speak, which takes the names from the queue _left;
 * Change and Hide stop it from outside. Three flags keep these in step: isCoro blocks a second
 * Speak, isShowed lets SetPosition move the bubble, and _isOpen records whether the bubble is
 * open. Code that stops the routines must also reset isCoro, or Show will do nothing afterwards.
 */
namespace Game;

/// <summary>A speech bubble on the screen that shows one picture after another.</summary>
public sealed class Bubble : Component
{
    private const float IntervalGrowth = 1.7f;
    private const float SmoothTime = 0.1f;

    public RectTransform? rectAnchor;
    public AnimatedObject? bubbleAnim;
    public AnimatedObject? emojiAnim;
    public Image? emojiIcon;

    private readonly List<string> _left = [];
    private bool isCoro;
    private float intervalDuration = 1;
    private Vector3 vel;
    private bool _isOpen;

    /// <summary>The character that speaks.</summary>
    public IBubblePlacer? placer { get; set; }

    /// <summary>
    /// Stays true during the pauses of a looping speech, when the bubble is closed, so that
    /// SetPosition keeps following the target.
    /// </summary>
    public bool isShowed { get; private set; }

    /// <summary>Shows the given pictures in the bubble. Does nothing while the bubble is still showing earlier pictures.</summary>
    public void Show(BubbleSpeech speech)
    {
        // Also resets the pause of a speech that is already running, so its growing pauses begin
        // again at 1.7 seconds.
        intervalDuration = 1;
        if (!isCoro)
            StartRoutine(Speak(speech));
    }

    /// <summary>Replaces the pictures in the bubble with new ones.</summary>
    public void Change(BubbleSpeech speech)
    {
        StopAllRoutines();
        // A stopped Speak can't clear this flag itself, and the later call of Show would then be
        // ignored.
        isCoro = false;
        intervalDuration = 1;
        StartRoutine(HideAndShow(speech));
    }

    private IEnumerator HideAndShow(BubbleSpeech speech)
    {
        Close();
        emojiAnim.OrNone()?.EnableRewers();
        isShowed = false;
        yield return Wait.Seconds(0.6f);
        Show(speech);
    }

    public void Hide()
    {
        isCoro = false;
        isShowed = false;
        intervalDuration = 1;
        Close();
        emojiAnim.OrNone()?.EnableRewers();
        // This also stops a waiting HideAndShow, which would otherwise open the bubble again.
        StopAllRoutines();
    }

    public void SetPosition(float x, float y, bool instant)
    {
        if (!isShowed || rectAnchor == null)
            return;
        var target = new Vector3(x, y, 0);
        var position = instant
            ? target
            : Maths.SmoothDamp(new Vector3(rectAnchor.AnchoredPosition, 0), target, ref vel, SmoothTime, Time.Delta);
        rectAnchor.AnchoredPosition = new Vector2(position.X, position.Y);
    }

    private IEnumerator Speak(BubbleSpeech speech)
    {
        Draw(speech);
        isCoro = true;
        isShowed = true;
        Open();
        var shown = 0;
        yield return Wait.Seconds(0.1f);
        while (_left.Count > 0)
        {
            var name = _left[0];
            _left.RemoveAt(0);
            // A looping speech puts each picture back at the end, so the queue doesn't run empty
            // and the routine goes on until it is stopped. Otherwise the queue shrinks and the
            // loop ends after the last picture.
            if (speech.Loop)
                _left.Add(name);
            emojiIcon.OrNone()?.Sprite = BubblesManager.Instance?.GetSprite(name);
            emojiAnim.OrNone()?.Enable();
            yield return Wait.Seconds(Chance.Range(speech.DurationMin, speech.DurationMax));
            emojiAnim.OrNone()?.EnableRewers();
            if (speech.Loop)
            {
                shown++;
                if (speech.IncreasingInterval)
                {
                    Close();
                    // The pause grows after each picture: 1.7 seconds, then 2.89, then 4.913. The
                    // selection is not drawn again here.
                    intervalDuration *= IntervalGrowth;
                    yield return Wait.Seconds(intervalDuration);
                    Open();
                }
                else if (shown >= _left.Count)
                {
                    // A full round is over, for example after the third of three pictures. The new
                    // selection can differ in length, so the count starts again at 0.
                    Close();
                    yield return Wait.Seconds(1);
                    Draw(speech);
                    Open();
                    shown = 0;
                }
            }
            if (_left.Count > 0)
                yield return Wait.Seconds(0.25f);
        }
        Close();
        // Cleared before the wait, so that Show can start a new speech while the bubble closes.
        // Until the wait ends, isShowed stays true and the closing bubble can still be moved.
        isCoro = false;
        yield return Wait.Seconds(0.5f);
        // Keep the bubble visible if it has started to show new pictures in the meantime.
        isShowed = isCoro;
    }

    private void Open()
    {
        _isOpen = true;
        bubbleAnim.OrNone()?.Enable();
    }

    /// <summary>
    /// Closes the speech bubble if it is open. Playing the closing animation of a closed bubble would show it empty for a moment.
    /// </summary>
    private void Close()
    {
        if (_isOpen)
            bubbleAnim.OrNone()?.EnableRewers();
        _isOpen = false;
    }

    private void Draw(BubbleSpeech speech)
    {
        _left.Clear();
        _left.AddRange(GetEmoji(speech.Emoji, speech.Min, speech.Max));
    }

    /// <summary>
    /// Duplicates are removed after the selection, so a list that repeats a name can give fewer
    /// pictures than min.
    /// </summary>
    public static IEnumerable<string> GetEmoji(string[] list, int min, int max) => GetRandSubset(list, min, max).Distinct();

    /// <summary>
    /// Limits min and max to the length of the list, then shuffles a copy by sorting it on random
    /// keys and takes the first names. With 2 names, a min of 2 and a max of 4, both limits are 2
    /// and no random count is needed. The caller's array keeps its order.
    /// </summary>
    public static string[] GetRandSubset(string[] list, int min, int max)
    {
        var least = Math.Min(list.Length, min);
        var most = Math.Min(list.Length, max);
        var count = least == most ? least : Chance.Range(least, most);
        var names = (string[])list.Clone();
        var keys = Array.ConvertAll(names, static _ => Chance.Value);
        Array.Sort(keys, names);
        return names[..count];
    }
}
