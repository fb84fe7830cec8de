namespace Game;

/// <summary>One of the vehicles that the player can unlock and select.</summary>
public sealed class CarSettings
{
    private const float NoticeableBoost = 1.005f;

    /// <summary>Name of the vehicle's template in the folder "Cars/". A level that has its own vehicle refers to it by this name.</summary>
    public string name = "";

    public string displayNameKey = "";
    public Sprite? sprite;

    /// <summary>Factor of the vehicle's acceleration and boost.</summary>
    public float speedMultiplier = 1;

    /// <summary>Weight that players see, in kilograms.</summary>
    public float weight = 1000;

    /// <summary>Mass for the physics, in kilograms. If it is 1 or less, the displayed weight is used.</summary>
    public float weightCustomForGame = -1;

    public bool itsWideVehicle;

    /// <summary>Type of a special vehicle, or 0 for a normal one.</summary>
    public int specialType;

    /// <summary>Gives more coins at the end of a run. Only for special vehicles.</summary>
    public bool addMoreCoins;

    /// <summary>If above 1, the vehicle's boost in flight lasts this many times as long. Thrown characters start faster instead.</summary>
    public float addMoreBoostFactor = 1;

    /// <summary>The vehicle is unlocked when the player visits the publisher's page on this social network.</summary>
    public SocialTypeEnum socialType = SocialTypeEnum.NONE;

    /// <summary>The vehicle is unlocked when the player visits this other game of the publisher.</summary>
    public DisplayAppEnumType crossPromoType = DisplayAppEnumType.NONE;

    public bool ItsSocial => socialType != SocialTypeEnum.NONE;

    public bool ItsCrossPromo => crossPromoType != DisplayAppEnumType.NONE;

    public bool ItsSpecial => ItsSocial || ItsCrossPromo || specialType != 0;

    public bool IsSocialAvailable =>
        ItsSocial && !QvPluginsBinding.isInReview && SocialController.Instance?.GetButtonState(socialType) == true;

    public bool IsCrossPromoAvailable =>
        ItsCrossPromo && !QvPluginsBinding.isInReview && DisplayAppCrossPromo.IsUrlIconAvailable(crossPromoType);

    public bool CanAddMoreBoost => addMoreBoostFactor > NoticeableBoost;
}
