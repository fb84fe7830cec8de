using static Game.Character.Outfit.OutfitEnums;

namespace Game.Character;

/// <summary>
/// A button in the store for one character or piece of clothing. Shows the price and whether the player owns and uses the item. A
/// tap buys or selects it.
/// </summary>
public abstract class CatalogButton : Component
{
    private const float Stagger = 0.25f;
    private const int NotShown = -1;

    public Button? button;
    public Image? icon;

    /// <summary>Sound of the button when the player already owns the item. <see cref="ClipType.flag"/> means no sound.</summary>
    public ClipType buttonClipUnlocked = ClipType.bounceCartoon;
    public ClipType buttonClipLocked = ClipType.fanfare;
    public AnimatedObject? iconAnim;
    public AnimatedObject? iconShadowAnim;
    public Image? lockedButtonGraphics;
    public Image? selectedButtonGraphics;
    public Image? unselectedButtonGraphics;
    public SceneObject?[] availableObjects = [];
    public SceneObject?[] lockedObjects = [];
    public SceneObject?[] unlockedObjects = [];
    public SceneObject?[] selectedObjects = [];
    public SceneObject?[] unselectedObjects = [];
    public CurrencyView[] currencyViews = [];

    private Graphic? defaultButtonGraphics;
    private CatalogEntry? _entry;
    private int lastUnlockedState = NotShown;
    private int lastSelectedState = NotShown;

    public int index { get; private set; } = -1;

    public bool IsAvailableToBuy => _entry is { IsAvailableToBuy: true };

    private protected void Show(int number, CatalogEntry entry)
    {
        index = number;
        _entry = entry;
        if (icon != null)
        {
            icon.Sprite = entry.icon;
            Delay(iconAnim);
            Delay(iconShadowAnim);
        }
        defaultButtonGraphics = button.OrNone()?.TargetGraphic;
        RefreshButton();
        button.OrNone()?.OnClick.Add(ButtonClicked);
    }

    /// <summary>Starts each icon's animation at a different time, so that the icons do not all move at once.</summary>
    private void Delay(AnimatedObject? anim)
    {
        if (anim != null && anim.animDuration > 0)
            anim.deltaStartTime = anim.animDuration - index * Stagger % anim.animDuration;
    }

    public void RefreshButton()
    {
        if (_entry is not { } entry)
            return;
        availableObjects.SetActive(entry.IsAvailableToBuy);
        var unlocked = entry.IsUnlocked;
        var selected = entry.IsSelected;
        if (lastUnlockedState != entry.IsUnlockedInt)
        {
            lastUnlockedState = entry.IsUnlockedInt;
            lockedObjects.SetActive(!unlocked);
            unlockedObjects.SetActive(unlocked);
        }
        if (lastSelectedState != entry.IsSelectedInt)
        {
            lastSelectedState = entry.IsSelectedInt;
            unselectedObjects.SetActive(!selected);
            selectedObjects.SetActive(selected);
        }
        var graphics = !unlocked ? lockedButtonGraphics : selected ? selectedButtonGraphics : unselectedButtonGraphics;
        button.OrNone()?.TargetGraphic = graphics.OrNone() ?? defaultButtonGraphics;
        foreach (var view in currencyViews)
            view.RefreshPrice(entry);
    }

    public abstract void ButtonClicked();

    private protected static void Play(ClipType clip)
    {
        if (clip != 0)
            SfxManager.Instance?.PlaySound(clip);
    }

    /// <summary>The objects that show a price in one currency.</summary>
    public sealed class CurrencyView
    {
        public OutfitCurrencyEnum currencyType;
        public SceneObject?[] content = [];
        public UiText?[] price = [];

        private int currentState = NotShown;

        public void RefreshPrice(CatalogEntry entry)
        {
            var state = entry.currency == currencyType ? 1 : 0;
            if (state == currentState)
                return;
            currentState = state;
            content.SetActive(state == 1);
            foreach (var text in price)
                text.OrNone()?.Text = AmountText.Of(entry.price);
        }
    }
}
