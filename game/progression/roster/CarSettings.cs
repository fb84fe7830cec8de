namespace Game;

/// <summary>One vehicle of the roster.</summary>
public sealed class CarSettings
{
    private const float NoticeableBoost = 1.005f;

    /// <summary>The template is called "Cars/" and this. Levels that bring their own vehicle name it so too.</summary>
    public string name = "";

    public string displayNameKey = "";
    public Sprite? sprite;

    /// <summary>Factor of acceleration and boost.</summary>
    public float speedMultiplier = 1;

    /// <summary>Kilograms.</summary>
    public float weight = 1000;

    /// <summary>Mass in play in place of the weight, when above 1.</summary>
    public float weightCustomForGame = -1;

    public bool itsWideVehicle;

    /// <summary>Anything but 0 makes the vehicle special.</summary>
    public int specialType;

    /// <summary>Special vehicles only: more coins at the end of a run.</summary>
    public bool addMoreCoins;

    /// <summary>Above 1 the vehicle has more boost.</summary>
    public float addMoreBoostFactor = 1;

    /// <summary>A visit to the maker's page there unlocks it.</summary>
    public SocialTypeEnum socialType = SocialTypeEnum.NONE;

    /// <summary>A visit to that game unlocks it.</summary>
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
