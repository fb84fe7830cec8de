namespace Game;

/// <summary>
/// A button that controls the player's fighter. If it is pressed during the cooldown, the fighter acts when the cooldown ends.
/// </summary>
public sealed class FighterButton : Component, IPointerDown, IPointerUp
{
    public enum Action
    {
        hit = 0,
        block = 1,
        specialHit = 2,
        hit2 = 3,
    }

    private const string HoldName = "BlockCor";
    private const string HighlightName = "DisableHighlightCor";

    public Action action;

    /// <summary>Shows the progress of the cooldown.</summary>
    public Image fillImage = null!;

    public bool useCoolDownTimer = true;

    /// <summary>Real seconds for which the button stays lit. At 0 it stays lit until it is released.</summary>
    public float highlightTime = 0.25f;

    public SceneObject[] highlights = [];

    // Colours at the start, in the middle and at the end of the cooldown.
    public Color coolDownColor0 = Color.White;
    public Color coolDownColor05 = Color.White;
    public Color coolDownColor1 = Color.White;

    /// <summary>
    /// Length of the cooldown in seconds. When there is a player's fighter, his interval between two strikes is used instead.
    /// </summary>
    public float coolDownTimer = 0.5f;

    private FighterController? playerFighter;
    private bool queuedAction;
    private bool coolingDown;
    private bool highlighted;

    protected override void OnEnabled()
    {
        // Reset the button when it is enabled again. Its cooldown stopped when its object was deactivated.
        coolingDown = queuedAction = false;
        SetHighlight(false);
        if (!HasPlayerFighter)
            return;
        var fighter = playerFighter!;
        if (action == Action.hit && fighter.hitAnimInfo.Length == 0 || action == Action.hit2 && fighter.hit2AnimInfo.Length == 0)
            Object.SetActive(false);
        fillImage.FillAmount = useCoolDownTimer ? 1 : 0;
        fillImage.Color = coolDownColor1;
        coolDownTimer = fighter.fighterParameters!.hitInterval;
    }

    private bool HasPlayerFighter => playerFighter != null || TryToInitPlayerFighter();

    public bool TryToInitPlayerFighter()
    {
        playerFighter = FighterController.FindPlayer();
        return playerFighter != null;
    }

    public void OnPointerDown(PointerInfo pointer) => ButtonAction();

    public void OnPointerUp(PointerInfo pointer) => ButtonUpAction();

    private void ButtonAction()
    {
        if (!HasPlayerFighter)
            return;
        if (!useCoolDownTimer)
        {
            fillImage.FillAmount = 1;
        }
        else if (coolingDown)
        {
            queuedAction = true;
            return;
        }
        else
        {
            queuedAction = false;
            StartRoutine(CoolDownTimer());
        }
        Act(playerFighter!);
        SetHighlight(true);
        StopRoutines(HighlightName);
        if (highlightTime > 0)
            StartRoutine(DisableHighlightCor(), HighlightName);
    }

    private void Act(FighterController fighter)
    {
        switch (action)
        {
            case Action.hit:
                fighter.Button_DoAHit();
                break;
            case Action.block when !highlighted:
                StopRoutines(HoldName);
                fighter.Button_DoABlockStart();
                StartRoutine(BlockCor(), HoldName);
                break;
            case Action.specialHit:
                fighter.Button_DoASpecialHit();
                break;
            case Action.hit2:
                fighter.Button_DoAHit2();
                break;
        }
    }

    private void ButtonUpAction()
    {
        if (!useCoolDownTimer)
            fillImage.FillAmount = 0;
        if (action == Action.block)
        {
            // The player has released the button, so cancel a block that is still waiting for the cooldown. Otherwise the block would start
            // later and never end.
            queuedAction = false;
            StopRoutines(HoldName);
            StopRoutines(HighlightName);
            if (HasPlayerFighter)
                playerFighter!.Button_DoABlockEnd();
        }
        if (highlightTime <= 0 || action == Action.block)
            SetHighlight(false);
    }

    public void SetHighlight(bool state)
    {
        highlighted = state;
        highlights.SetActive(state);
    }

    private IEnumerator CoolDownTimer()
    {
        coolingDown = true;
        for (var elapsed = 0f; elapsed < coolDownTimer;)
        {
            elapsed += Time.Delta;
            var fill = elapsed / coolDownTimer;
            fillImage.FillAmount = fill;
            fillImage.Color = fill < 0.5f
                ? Color.Lerp(coolDownColor0, coolDownColor05, 2 * fill)
                : Color.Lerp(coolDownColor05, coolDownColor1, 2 * (fill - 0.5f));
            yield return null;
        }
        fillImage.FillAmount = 1;
        coolingDown = false;
        if (queuedAction)
            ButtonAction();
    }

    /// <summary>
    /// Releases the button when the fighter stops blocking, even if the player still holds it. A hit can end a block, for example.
    /// </summary>
    private IEnumerator BlockCor()
    {
        do
            yield return null;
        while (playerFighter != null && playerFighter.IsBlocking());
        ButtonUpAction();
    }

    private IEnumerator DisableHighlightCor()
    {
        yield return Wait.RealSeconds(highlightTime);
        SetHighlight(false);
    }
}
