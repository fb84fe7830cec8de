using System.Globalization;
using Game;
using Palvane.Localization;
using Utils.Localizations;

namespace UI.CarSelect;

/// <summary>
/// The button of one vehicle on the screen for selecting vehicles. It shows the vehicle's qualities, and how to unlock it.
/// </summary>
public sealed partial class CarSelectButton : Component
{
    public const string CarTitleLocalKey = "car_id";
    public const string CarRareTitleLocalKey = "rare_id";
    public const string VideoCountTextFormat = "{0}/{1}";

    private const float IconDelay = 0.25f;
    private const int NoPrice = -1;

    public Color unlockColor = Color.White;
    public Color lockedColor = new(0.35f, 0.35f, 0.35f);

    /// <summary>Whether to update the buttons of all vehicles after a press on this one.</summary>
    public bool refreshContentAfterClick;

    /// <summary>Sound of a press. The first value of <see cref="ClipType"/> means none.</summary>
    public ClipType buttonClip;

    /// <summary>Vehicles of the racing edition that are shown in a tall picture.</summary>
    public List<CarTypeEnum> carTypeEnumTall = [];

    public UiText? title;
    public Button? button;
    public Image? carImage;
    public Image? carImageTall;
    public AnimatedObject? iconAnim;
    public AnimatedObject? iconShadowAnim;
    public SceneObject[] lockedObjects = [];
    public SceneObject[] unlockedObjects = [];
    public SceneObject? lockedContent;
    public SceneObject? unlockedContent;

    // The first object is visible while the vehicle is locked, the second while the player may use it for one run.
    public SceneObject? temporaryLockedContent;
    public SceneObject? temporaryUnlockedContent;

    public SceneObject? lockedSocialContent;
    public SceneObject? lockedCrossPromoContent;
    public SceneObject[] socialObjects = [];
    public SceneObject[] crossPromoObjects = [];
    public SceneObject[] selectedObjects = [];
    public SceneObject[] unselectedObjects = [];
    public UiText? videoCountTxt;

    /// <summary>Texts that show the price. Only in the racing edition, where vehicles are sold.</summary>
    public UiText[] priceTxts = [];

    public CarValueBar[] valueBars = [];
    public SceneObject? timerObject;
    public UiText? timerTxt;

    /// <summary>Raised after a press on a usable vehicle, even if it was already selected.</summary>
    public SceneEvent ButtonClickedEvent = new();

    public SceneObjectPerProduct[] productObjects = [];

    private int coinsPrice = NoPrice;
    private (bool Unlocked, bool Tried)? shown;

    /// <summary>Index of the vehicle in the list of all vehicles. In the racing edition, the number of its type.</summary>
    public int Index { get; private set; }

    public CarTypeEnum carTypeEnum { get; private set; }

    /// <summary>The vehicle's settings, or null in the racing edition.</summary>
    public CarSettings? carSettings { get; private set; }

    public DisplayAppEnumType CrossPromoType => carSettings?.crossPromoType ?? DisplayAppEnumType.NONE;

    public Transform? IconTrans => carImage.OrNone()?.Transform;

    private bool ItsSocial => carSettings is { ItsSocial: true };

    private bool ItsCrossPromo => carSettings is { ItsCrossPromo: true };

    private bool IsUsable => shown is { Unlocked: true } or { Tried: true };

    /// <param name="displayIndex">The vehicle's position among the normal or among the special vehicles.</param>
    public void Init(int index, int displayIndex, CarSettings carSettings)
    {
        Index = index;
        this.carSettings = carSettings;
        button.OrNone()?.OnClick.Add(ButtonClicked);
        if (carImage != null && carSettings.sprite != null)
            carImage.Sprite = carSettings.sprite;
        carImageTall.OrNone()?.Enabled = false;
        Stagger(iconAnim);
        Stagger(iconShadowAnim);
        ShowTitle(displayIndex);
        for (var i = 0; i < valueBars.Length; i++)
            valueBars[i].RefreshBar(CarParameterValues.GetValuePercent(index, i));
        socialObjects.SetActive(ItsSocial);
        crossPromoObjects.SetActive(ItsCrossPromo);
        ShowProducts();
        HideTimerObject(0);
    }

    public void Init(CarTypeEnum carTypeEnum, Sprite? sprite)
    {
        this.carTypeEnum = carTypeEnum;
        Index = (int)carTypeEnum;
        button.OrNone()?.OnClick.Add(ButtonClicked);
        var tall = carTypeEnumTall.Contains(carTypeEnum);
        ShowPicture(carImage, sprite, !tall);
        ShowPicture(carImageTall, sprite, tall);
        RefreshPrice();
        socialObjects.SetActive(false);
        crossPromoObjects.SetActive(false);
        foreach (var product in productObjects)
            product.objects.SetActive(false);
        HideTimerObject(0);
    }

    private static void ShowPicture(Image? picture, Sprite? sprite, bool enabled)
    {
        if (picture == null)
            return;
        picture.Sprite = sprite;
        picture.Enabled = enabled;
    }

    /// <summary>Staggers the animation, so that the pictures do not all move at once.</summary>
    private void Stagger(AnimatedObject? anim)
    {
        if (anim != null)
            anim.deltaStartTime = anim.animDuration - Index * IconDelay % anim.animDuration;
    }

    private void ShowTitle(int displayIndex)
    {
        if (title == null)
            return;
        var car = carSettings!;
        if (car.displayNameKey.Length > 0)
        {
            var name = LocalizeString.GetLocalize(car.displayNameKey, car.displayNameKey);
            // Set the key of the name instead of its text. The label then updates itself when the player changes the language.
            if (name != car.displayNameKey && title.OrNone() is Label named)
                named.LocalizedStringKey = car.displayNameKey;
            else
                title.Text = name;
            return;
        }
        var rare = ItsSocial || ItsCrossPromo;
        var place = !ItsSocial && ItsCrossPromo
            ? NewCarCounterManager.Instance?.CrossPromoOrderIndex(car.crossPromoType) ?? displayIndex
            : displayIndex;
        var number = (place + 1).ToString(CultureInfo.InvariantCulture);
        if (title.OrNone() is not Label label)
        {
            title.Text = (rare ? "RARE: " : "CAR: ") + number;
            return;
        }
        if (rare)
            label.LocalizedStringKey = CarRareTitleLocalKey;
        label.SetParameter(0, number);
    }

    public void RefreshPrice()
    {
        coinsPrice = CarTypeController.Instance?.GetCoinsPrice(carTypeEnum) ?? NoPrice;
        foreach (var text in priceTxts)
            text.Text = AmountText.Of(coinsPrice);
    }

    /// <summary>Removes the parts of this button that its vehicle never needs.</summary>
    public void CleanUp()
    {
        if (!ItsSocial)
            Discard(socialObjects);
        if (!ItsCrossPromo)
            Discard(crossPromoObjects);
    }

    private static void Discard(SceneObject[] objects)
    {
        foreach (var entry in objects)
            entry.Transform.SetParent(CarSelectPanel.TrashParent);
    }

    public void RefreshVideoCount()
    {
        if (!EditionSet.Races.HasCurrent && NewCarCounterManager.Instance is { } roster)
            RefreshVideoCount(roster.GetWatchedVideoCount(Index));
    }

    public void RefreshVideoCount(int value)
    {
        if (videoCountTxt == null || NewCarCounterManager.Instance is not { } roster)
            return;
        var needed = roster.GetVideoCountToUnlock(Index);
        videoCountTxt.Text = string.Format(CultureInfo.InvariantCulture, VideoCountTextFormat, value, needed);
    }

    public void ShowTimerObject(int time)
    {
        RefeshTimerCount(time);
        timerObject.OrNone()?.SetActive(true);
    }

    public void RefeshTimerCount(int time)
    {
        timerTxt.OrNone()?.Text = TimeUtils.GetTimeString(time);
    }

    public void HideTimerObject(int time) => timerObject.OrNone()?.SetActive(false);

    public void ButtonClicked()
    {
        if (!IsUsable)
        {
            PlaySound(ClipType.buttonInactive);
            return;
        }
        var changed = NewCarCounterManager.Instance?.ChangeCar(Index, true) ?? false;
        PlaySound(changed ? buttonClip : ClipType.buttonInactive);
        if (changed && refreshContentAfterClick)
            CarSelectPanel.Instance?.RefreshButtons();
        ButtonClickedEvent.Raise();
    }

    private void PlaySound(ClipType clip)
    {
        if (buttonClip != 0)
            SfxManager.Instance?.PlaySound(clip);
    }

    public void TryCarByVideo() => NewCarCounterManager.Instance?.TryCarByVideo(Index);

    public void BuyCarByVideo()
    {
        if (EditionSet.Races.HasCurrent)
            CarTypeController.Instance?.UnlockCarByVideo(carTypeEnum);
        else
            NewCarCounterManager.Instance?.UnlockCarByVideo(Index);
    }

    public void BuyCarByCoins()
    {
        if (!EditionSet.Races.HasCurrent)
            return;
        if (coinsPrice > 0 && CoinsManager.Instance is { } wallet && wallet.HasCoins(coinsPrice, true, true))
        {
            wallet.SpendCoins(coinsPrice);
            CarTypeController.Instance?.UnlockCar(carTypeEnum);
            SfxManager.Instance?.PlaySound(ClipType.upgrade);
        }
        else
        {
            SfxManager.Instance?.PlaySound(ClipType.buttonInactive);
        }
    }

    public void BuyCarByCrossPromo()
    {
        if (ItsCrossPromo)
            DisplayAppController.DisplayAppPage(CrossPromoType, "character_unlock");
    }
}
