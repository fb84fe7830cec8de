namespace Game;

/// <summary>A fighter's health and its bar. The fight ends when the health is used up.</summary>
public sealed class FighterLifeController : Component
{
    private const float MinPoints = 900;
    private const float MaxPoints = 1100;
    private const float BlockPoints = 1000;
    private const float BlockShift = 0.33f;

    /// <summary>Name of the object whose image is the health bar.</summary>
    public string healthBarName = "";

    /// <summary>
    /// Name of the object that shows the portrait. If there is an object with the same name plus "2", it shows the portrait too.
    /// </summary>
    public string avatarImageName = "";

    public Sprite? avatarSprite;

    /// <summary>Current health. The player's depends on the upgrades.</summary>
    public float currentHealth = 1;

    private float currentMaxHealth = 1;
    private FighterController fighterController = null!;
    private Image? healthBar;

    protected override void OnCreated()
    {
        fighterController = Get<FighterController>()!;
        StartRoutine(SetUp());
    }

    private IEnumerator SetUp()
    {
        InitBar();
        if (fighterController.IsPlayer)
        {
            while (!GameManager.inGameplay)
                yield return null;
            currentHealth = fighterController.fighterParameters!.HP;
        }
        if (healthBar == null)
            InitBar();
        currentMaxHealth = currentHealth;
        yield return ShowPortrait(avatarImageName);
        yield return ShowPortrait(avatarImageName + "2");
    }

    private IEnumerator ShowPortrait(string name)
    {
        SceneObject? found;
        while (!GameManager.inGameplay || (found = Search.Named(name)) is null)
            yield return null;
        if (found.Get<Image>() is not { } image)
            yield break;
        image.Sprite = avatarSprite;
        image.SetNativeSize();
    }

    public void InitBar() => healthBar = Search.Named(healthBarName)?.Get<Image>();

    public void DecLife(float multiplier, float delay)
    {
        if (!GameManager.inGameplay)
            return;
        if (delay == 0)
            DecLife(multiplier);
        else
            StartRoutine(DecLifeLater(multiplier, delay));
    }

    private IEnumerator DecLifeLater(float lifeToDec, float delay)
    {
        yield return Wait.RealSeconds(delay);
        DecLife(lifeToDec);
    }

    public void DecLife(float lifeToDec)
    {
        if (!GameManager.inGameplay)
            return;
        if (healthBar == null)
            InitBar();
        if (healthBar == null)
            return;
        if (!fighterController.IsPlayer && fighterController.targetOpponent.OrNone() is { } attacker)
            Reward(attacker, attacker, Chance.Range(MinPoints, MaxPoints));
        currentHealth -= lifeToDec;
        healthBar.FillAmount = currentHealth / currentMaxHealth;
        EventLines.Write("fighter.hurt", ("player", fighterController.IsPlayer), ("health", currentHealth));
        if (currentHealth <= 0)
            EndFight();
    }

    private void EndFight()
    {
        if (!fighterController.IsPlayer)
            GameManager.win = true;
        GameManager.Instance?.EndGameplay();
        fighterController.EnableRagdoll();
        fighterController.targetOpponent.OrNone()?.QueueWinAnim();
        CameraMoveFightMode.Instance?.EnableFinalCutscene(fighterController.ragdollMainRigid.Transform);
    }

    /// <summary>Called when a strike of this fighter was blocked. If the player was the one who blocked it, he gets points.</summary>
    public void SuccessfullBlock()
    {
        if (fighterController.IsPlayer || fighterController.targetOpponent.OrNone() is not { } blocker)
            return;
        Reward(fighterController, blocker, BlockPoints);
        blocker.BackForceTranslate(BlockShift);
    }

    /// <summary>
    /// Gives the player points for a hit or a block, and shows them where the hit or block happened. With more upgrades, the player gets
    /// more points.
    /// </summary>
    private static void Reward(FighterController striker, FighterController paid, float points)
    {
        if (striker.lastHitAnimInfo?.actionPosition.OrNone() is { } marker && paid.fighterParameters.OrNone() is { } parameters)
            PointsManager.Instance?.ShowHitNotification(marker.Position, Amount.Round(points * parameters.HitPower), false);
    }
}
