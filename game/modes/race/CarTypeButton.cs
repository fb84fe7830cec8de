namespace Game;

/// <summary>Switches the player to one type of vehicle during the race.</summary>
public sealed class CarTypeButton : Component
{
    public CarTypeEnum carTypeEnum;

    /// <summary>The button. If the scene sets none, the one on this object.</summary>
    public Button? button;

    public SceneObject? selectedObject;
    public Image? image;

    /// <summary>Picture of a vehicle that is taller than long.</summary>
    public Image? imageTall;
    public List<CarTypeEnum> carTypeEnumTall = [];

    private bool? isSelectedValue;

    public Image? ButtonImage => image.OrNone();

    public Image? ButtonImageTall => imageTall.OrNone();

    public Sprite? ButtonSprite
    {
        get => ButtonImage?.Sprite;
        set
        {
            image.OrNone()?.Sprite = value;
            imageTall.OrNone()?.Sprite = value;
        }
    }

    protected override void OnCreated()
    {
        if (button == null)
            button = Get<Button>();
        button.OrNone()?.OnClick.Add(ButtonClick);
        CarTypeController.CarTypeChangedEvent += CarTypeChanged;
    }

    protected override void OnDestroyed() => CarTypeController.CarTypeChangedEvent -= CarTypeChanged;

    public void Init(CarType car)
    {
        // Activate the object first, because a new object finds its button only when it becomes active.
        Object.SetActive(true);
        button.OrNone()?.Interactable = false;
        SelectButton(false);
        carTypeEnum = car.carType;
        Object.Name = carTypeEnum.ToString();
        ButtonSprite = CarTypeController.Instance?.GetSprite(carTypeEnum);
        if (imageTall == null)
            return;
        var isTall = carTypeEnumTall.Contains(carTypeEnum);
        imageTall.Object.SetActive(isTall);
        image.OrNone()?.Object.SetActive(!isTall);
    }

    public void EnableButton(bool isSelected)
    {
        button.OrNone()?.Interactable = true;
        SelectButton(isSelected);
    }

    public void SelectButton(bool state)
    {
        if (isSelectedValue == state)
            return;
        isSelectedValue = state;
        selectedObject.OrNone()?.SetActive(state);
    }

    public void ButtonClick() => CarTypeController.Instance?.ChangeCar(carTypeEnum, force: false);

    private void CarTypeChanged(CarType car, bool itsPerfect, int perfectCount) => SelectButton(car.carType == carTypeEnum);
}
