namespace GameContent;

/// <summary>
/// Keeps quick taps that began on the result screen from buying upgrades: the upgrade cards take no press until the player has paused,
/// or has tapped for so long that the taps must be meant for the cards.
/// </summary>
internal sealed class TapsFromBefore : Component
{
    /// <summary>Seconds without a press after which the next one is meant for the cards.</summary>
    private const float Pause = 0.4f;

    /// <summary>Seconds after which the cards take presses in any case.</summary>
    private const float LongestWait = 3;

    protected override IEnumerator FirstFrameRoutine()
    {
        var cards = Object.Add<CanvasGroup>();
        cards.Interactable = false;
        for (float paused = 0, waited = 0; paused < Pause && waited < LongestWait; paused += Time.RealDelta, waited += Time.RealDelta)
        {
            if (PlayerInput.PointerDown)
                paused = 0;
            yield return null;
        }
        cards.Interactable = true;
    }
}
