namespace Game;

// The part of the vehicle manager for special vehicles: their abilities, and how visits to social networks and other games unlock these
// vehicles.
public sealed partial class NewCarCounterManager
{
    public bool CanAddMoreCoins() => SelectedSpecial() is { addMoreCoins: true };

    public bool CanAddMoreCoins(int specialType, SocialTypeEnum socialType, DisplayAppEnumType crossPromoType) =>
        FindSpecial(specialType, socialType, crossPromoType) is { addMoreCoins: true };

    public bool CanAddMoreBoost() => SelectedSpecial() is { CanAddMoreBoost: true };

    public bool CanAddMoreBoost(int specialType, SocialTypeEnum socialType, DisplayAppEnumType crossPromoType) =>
        FindSpecial(specialType, socialType, crossPromoType) is { CanAddMoreBoost: true };

    public float AddMoreBoostFactor() => SelectedSpecial()?.addMoreBoostFactor ?? 1;

    public float AddMoreBoostFactor(int specialType, SocialTypeEnum socialType, DisplayAppEnumType crossPromoType) =>
        FindSpecial(specialType, socialType, crossPromoType)?.addMoreBoostFactor ?? 1;

    private CarSettings? SelectedSpecial() =>
        SelectedCarSettings is { } car ? FindSpecial(car.specialType, car.socialType, car.crossPromoType) : null;

    /// <summary>Finds a special vehicle by the first of these criteria that is set.</summary>
    private CarSettings? FindSpecial(int specialType, SocialTypeEnum socialType, DisplayAppEnumType crossPromoType)
    {
        CarSettings? found = null;
        if (specialType != 0)
            found = SpecialCarParameters.Find(car => car.specialType == specialType);
        if (socialType != SocialTypeEnum.NONE)
            found ??= SpecialCarParameters.Find(car => car.socialType == socialType);
        if (crossPromoType != DisplayAppEnumType.NONE)
            found ??= SpecialCarParameters.Find(car => car.crossPromoType == crossPromoType);
        return found;
    }

    public int CrossPromoOrderIndex(DisplayAppEnumType app)
    {
        if (!crossPromoOrder.Contains(app))
            crossPromoOrder.Add(app);
        return crossPromoOrder.IndexOf(app);
    }

    public bool IsCrossPromoOnList(DisplayAppEnumType app) => Array.Exists(CarParameters, car => car.crossPromoType == app);

    /// <summary>Number of vehicles that could be unlocked now by visits to other games.</summary>
    public int CrossPromoToUnlockCount() => CountLocked(static car => car.IsCrossPromoAvailable);

    public int SocialToUnlockCount() => CountLocked(static car => car.IsSocialAvailable);

    public int GetNewVehiclesCount() => CrossPromoToUnlockCount() + SocialToUnlockCount();

    private int CountLocked(Predicate<CarSettings> isMeant)
    {
        var count = 0;
        for (var id = 0; id < CarParameters.Length; id++)
            if (isMeant(carParameters[id]) && !IsCarUnlocked(id))
                count++;
        return count;
    }
}
