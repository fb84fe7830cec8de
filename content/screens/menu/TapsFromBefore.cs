namespace GameContent;

/// <summary>
/// Keeps quick taps that began on the result screen from buying upgrades: the upgrade cards take no press until the player has paused.
/// </summary>
internal sealed class TapsFromBefore : Component
{
    /// <summary>Seconds without a press after which the next one is meant for the cards.</summary>
    private const float Pause = 0.6f;

    protected override IEnumerator FirstFrameRoutine()
    {
        var cards = Object.Add<CanvasGroup>();
        cards.Interactable = false;
        for (float paused = 0; paused < Pause; paused += Time.RealDelta)
        {
            if (PlayerInput.PointerDown)
                paused = 0;
            yield return null;
        }
        cards.Interactable = true;
    }
}
