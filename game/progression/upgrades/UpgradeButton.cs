using Palvane.Localization;
using static Game.UiTexts;

namespace Game;

/// <summary>
/// A button that sells the next level of an upgrade. The menu that contains it decides what it shows and handles the presses. A row of
/// lights also shows the level. Filling the row completes a tier and pays a bonus.
/// </summary>
public sealed class UpgradeButton : Component
{
    public enum UpgradeButtonTypeEnum
    {
        NONE = -1,
        ENGINE = 0,
        BOOST = 1,
        COINS = 2,
    }

    public enum State
    {
        forCoins = 0,
        forVideo = 1,

        /// <summary>
        /// The upgrade can also be lowered, so the button has additional controls. This begins at a certain upgrade level.
        /// </summary>
        customizeForCoins = 2,
        customizeForVideo = 3,
    }

    private const string UpgradeAnimationCorName = "UpgradeAnimationCor";
    private const int TierBonus = 500;
    private const double TierPause = 0.3;
    private const double LightPause = 0.15;

    public UpgradeButtonTypeEnum buttonType = UpgradeButtonTypeEnum.NONE;
    public AnimatedObject? dontEnoughCoinsAnim;
    public UIColorChanger?[] changeColorItems = [];

    /// <summary>Particles for a new level. The number of bursts equals the level.</summary>
    public ParticleSystem? upgradeParticleSystem;

    /// <summary>Whether to show only the number of the level, without a translated word.</summary>
    public bool useDirectlyText;

    public UiText? levelValueTxt;
    public UiText? coinValueTxt;
    public SceneObject? forCoins;
    public SceneObject? forVideoAd;
    public SceneObject? maxLevelContent;
    public Button? button;

    /// <summary>
    /// Images that receive touches for the button. If none are set, the images among the button's child objects are used.
    /// </summary>
    public Image?[] buttonImages = [];

    /// <summary>Position of the label that appears when the level rises.</summary>
    public Vector2 notificationPos;

    public RotateButton? rotateButton;
    public AnimatedObject? upgradeAnim;

    /// <summary>Parent of the lights that show the upgrade level.</summary>
    public Transform? chunksParent;

    /// <summary>Parent of the icons, one for each tier of upgrade levels.</summary>
    public Transform? iconsParent;

    /// <summary>Whether particles appear after every upgrade. For buttons that have no lights to show the upgrade level.</summary>
    public bool useLvlUpParticlesAlways;

    public ButtonLevelUpParticle? buttonLevelUpParticle;
    public ButtonLabels? buttonLabels;
    public SceneObject? symmetricalButtons;
    public SceneObject? asymmetricalButtons;

    /// <summary>Sound of a purchase, in place of the menu's usual one.</summary>
    public AudioSource? overrideAudioEffect;

    /// <summary>Sound of a completed tier, in place of the usual one.</summary>
    public AudioSource? overrideLevelUpAudioEffect;

    /// <summary>Raised when the player has bought a level of this upgrade. Buttons without lights never raise it.</summary>
    public SceneEvent OnUpgradeAdd = new();

    private SceneObject[] chunkLights = [];
    private SceneObject[] icons = [];
    private UpgradeButtonAnim? buttonAnim;
    private bool maxUpgrade;

    /// <summary>Raised when the button is pressed. The menu that contains the button listens to it.</summary>
    public event Action? OnButtonAction;

    public static event Action<UpgradeButtonTypeEnum>? OnButtonActionEvent;

    public static event Action<UpgradeButtonTypeEnum>? OnPlayDontEnoughCoinsAnimEvent;

    /// <summary>Level of the upgrade, counted from 0. The player sees a number that is one higher.</summary>
    public int myLevelIndex { get; private set; }

    public State state { get; private set; }

    public int price { get; private set; }

    /// <summary>Whether the button is celebrating a completed tier. It ignores presses until the celebration ends.</summary>
    public bool IsUpgradeAnimationCor { get; private set; }

    private bool IsForCoins => state is State.forCoins or State.customizeForCoins;

    protected override void OnCreated()
    {
        buttonAnim = Get<UpgradeButtonAnim>();
        buttonLevelUpParticle.OrNone()?.Object.SetActive(true);
    }

    public void SetLevel(int level, bool afterButtonDown)
    {
        myLevelIndex = level;
        maxUpgrade =
            level >= (EditionSet.SideView.HasCurrent ? Car2DParameters.MaxUpgradesLevels : CarParameterManager.MaxEngineUpgradesLevels);
        SetLevelTxt(level);
        UpdateIconAndChunks(afterButtonDown);
        if (afterButtonDown && upgradeParticleSystem != null && upgradeParticleSystem.Bursts is { Length: > 0 } bursts)
            bursts[0] = bursts[0] with { Cycles = level };
    }

    public void SetLevelTxt(int level)
    {
        var text = AmountText.Of(level + 1L);
        if (levelValueTxt.OrNone() is not Label label)
            SetText(levelValueTxt, text);
        else if (useDirectlyText)
            label.SetTextDirectly(text);
        else
            label.SetParameter(0, text);
    }

    public void SetLevelChunks(int level)
    {
        FindChunksAndIcons();
        for (var i = 0; i < chunkLights.Length; i++)
            chunkLights[i].SetActive(i <= level % chunkLights.Length);
    }

    private void FindChunksAndIcons()
    {
        if (chunkLights.Length == 0)
            chunkLights = ChildrenOf(chunksParent);
        if (icons.Length == 0)
            icons = ChildrenOf(iconsParent);
    }

    private static SceneObject[] ChildrenOf(Transform? parent) =>
        parent == null ? [] : Array.ConvertAll(parent.Children, static child => child.Object);

    private void UpdateIconAndChunks(bool afterButtonDown)
    {
        SetLevelChunks(myLevelIndex);
        if (chunkLights.Length == 0)
        {
            if (useLvlUpParticlesAlways && afterButtonDown && myLevelIndex > 0)
                buttonLevelUpParticle.OrNone()?.Show();
            return;
        }
        if (afterButtonDown && Object.Active && CompletesTier(myLevelIndex))
        {
            ShowUpgradeAnimation();
        }
        else
        {
            ShowIcon(myLevelIndex / chunkLights.Length);
            // A hidden button can't play the animation, which also pays the bonus.
            if (afterButtonDown)
                PayBonusAt(myLevelIndex);
        }
        if (afterButtonDown)
            OnUpgradeAdd.Raise();
    }

    private bool CompletesTier(int level) => chunkLights.Length > 0 && level > 0 && level % chunkLights.Length == 0;

    /// <summary>Pays the bonus without an animation if this level completes a tier.</summary>
    public void PayBonusAt(int level)
    {
        FindChunksAndIcons();
        if (CompletesTier(level))
            PayBonus(level / chunkLights.Length);
    }

    private void ShowIcon(int tier)
    {
        for (var i = 0; i < icons.Length; i++)
            icons[i].SetActive(i == tier % icons.Length);
    }

    public void ShowUpgradeAnimation()
    {
        StopRoutines(UpgradeAnimationCorName);
        StartRoutine(CompleteTier(), UpgradeAnimationCorName);
    }

    private IEnumerator CompleteTier()
    {
        SetGray(true, true);
        IsUpgradeAnimationCor = true;
        try
        {
            var tier = myLevelIndex / chunkLights.Length;
            PayBonus(tier);
            yield return Wait.EndOfFrame;
            SetLevelChunks(chunkLights.Length - 1);
            buttonLevelUpParticle.OrNone()?.Show();
            if (SfxManager.Instance is { sfxEnabled: true })
                overrideLevelUpAudioEffect.OrNone()?.Play();
            ShowIcon(tier);
            yield return Wait.Seconds(TierPause);
            for (var i = 0; i < (chunkLights.Length + 1) / 2; i++)
            {
                chunkLights[i].SetActive(false);
                chunkLights[^(i + 1)].SetActive(false);
                yield return Wait.Seconds(LightPause);
            }
            yield return Wait.Seconds(LightPause);
        }
        finally
        {
            // End the animation even if the menu hides the button during it. Otherwise the button would never react again.
            IsUpgradeAnimationCor = false;
        }
        UpdateIconAndChunks(false);
        SetGray(IsForCoins && CoinsManager.Instance?.HasCoins(price, false, false) == false, false);
    }

    private void PayBonus(int tier)
    {
        if (CoinsManager.Instance is not { } wallets)
            return;
        var bonus = TierBonus * tier;
        var place = (icons.Length > 0 ? icons[tier % icons.Length].Transform : Transform).Position;
        wallets.addCoinsAnim.OrNone()?.Show(new Vector2(place.X, place.Y), FormattableString.Invariant($"+{bonus}"), true, true);
        wallets.AddCoins(bonus, true, true);
    }

    public void SetPrice(int price)
    {
        this.price = price;
        SetText(coinValueTxt, AmountText.Of(price));
    }

    /// <param name="symmetric">Whether the controls that lower and raise the level are arranged symmetrically.</param>
    public void SetState(State state, bool symmetric)
    {
        if (state is State.customizeForCoins or State.customizeForVideo && buttonLabels != null)
        {
            buttonLabels.SetSymmetrical(symmetric);
            ShowCustomizing(symmetric, !symmetric);
        }
        SetState(state);
    }

    public void SetState(State state)
    {
        this.state = state;
        forCoins.OrNone()?.SetActive(!maxUpgrade && IsForCoins);
        forVideoAd.OrNone()?.SetActive(!maxUpgrade && !IsForCoins);
        maxLevelContent.OrNone()?.SetActive(maxUpgrade);
        if (buttonLabels == null)
            return;
        if (maxUpgrade)
            ShowCustomizing(true, false);
        else if (state is State.forCoins or State.forVideo)
            ShowCustomizing(false, false);
    }

    private void ShowCustomizing(bool symmetrical, bool asymmetrical)
    {
        symmetricalButtons.OrNone()?.SetActive(symmetrical);
        asymmetricalButtons.OrNone()?.SetActive(asymmetrical);
    }

    /// <summary>
    /// Makes the button grey or normal. A grey button does not move. It also ignores presses, unless a press would open the store.
    /// </summary>
    public void SetGray(bool gray, bool itsFromAnimCor)
    {
        if (IsUpgradeAnimationCor)
            return;
        var dim = gray || maxUpgrade;
        if (dim && !itsFromAnimCor && CoinsStorePanel.IsInstanceExists && CoinsManager.Instance is { AllowToOpenCoinsStore: true })
            dim = false;
        SetButtonInteractable(!dim);
        if (rotateButton == null)
            return;
        if (dim)
        {
            buttonAnim.OrNone()?.Reset();
            rotateButton.Reset();
        }
        else
        {
            rotateButton.Enable();
            buttonAnim.OrNone()?.Enable();
        }
    }

    public void SetButtonInteractable(bool buttonState)
    {
        if (IsUpgradeAnimationCor)
            return;
        foreach (var item in changeColorItems)
            item.OrNone()?.SetState(buttonState);
        if (button == null)
            button = Get<Button>();
        if (button == null)
            return;
        button.Interactable = buttonState;
        if (button.TargetGraphic == null || button.TargetGraphic.Object == Object)
            return;
        button.TargetGraphic.TakesPointer = buttonState;
        if (buttonImages.Length == 0)
            buttonImages = [.. button.TargetGraphic.AllBelow<Image>(inactive: true)];
        foreach (var image in buttonImages)
            image.OrNone()?.TakesPointer = buttonState;
    }

    public void PlayDontEnoughCoinsAnim(bool withCoinsManager)
    {
        if (EditionSet.SideView.HasCurrent && myLevelIndex >= Car2DParameters.MaxUpgradesLevels)
            return;
        dontEnoughCoinsAnim.OrNone()?.Enable();
        if (withCoinsManager)
            CoinsManager.Instance?.PlayDontEnoughCoinsAnim();
        OnPlayDontEnoughCoinsAnimEvent?.Invoke(buttonType);
    }

    /// <summary>Plays the button's animation and raises its events. Called when the button is pressed.</summary>
    public void ButtonAction()
    {
        upgradeAnim.OrNone()?.Enable();
        OnButtonAction?.Invoke();
        OnButtonActionEvent?.Invoke(buttonType);
    }
}
