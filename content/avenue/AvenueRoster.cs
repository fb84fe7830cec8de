namespace GameContent;

/// <summary>
/// The vehicles of this edition. Each level lends the player one that suits its slope. Special vehicles can be used in any level. They
/// fly farther or pay more.
/// </summary>
internal static class AvenueRoster
{
    private static readonly string[] UsualVehicles = ["Rally", "Breeze", "Brute"];

    private static readonly EditionVehicle[] Own = Array.ConvertAll(
        [
            EditionVehicles.SchoolBus with { RoomInMenu = 0.96f },
            // Remove the code that moves the camera closer to the buggy. A close camera suits the desert, but here there is more to see.
            EditionVehicles.Buggy with { Equip = null },
            EditionVehicles.FireEngine,
            EditionVehicles.Hauler,
            EditionVehicles.Flash,
            EditionVehicles.Snowcat,
        ],
        Suited);

    public static void Register(ContentRegistry c)
    {
        Vehicles.Register(c, AvenueCar.Equip);
        foreach (var vehicle in Own)
            vehicle.Register(c);
    }

    /// <summary>
    /// Adds the equipment that all vehicles have in this edition, and raises the vehicle's acceleration to that of a good vehicle in the
    /// main game.
    /// </summary>
    private static EditionVehicle Suited(EditionVehicle vehicle)
    {
        vehicle.Entry.speedMultiplier = 1.12f;
        return vehicle with
        {
            Equip = (s, made) =>
            {
                vehicle.Equip?.Invoke(s, made);
                AvenueCar.Equip(s, made, vehicle.Shape);
            },
        };
    }

    public static void Fill(NewCarCounterManager roster)
    {
        roster.forceDefaultCarOnNewLevel = true;
        Vehicles.Fill(roster);
        var known = roster.carParameters;
        EditionVehicle.Fill(roster, Own);
        var climber = roster.carParameters[^1];
        roster.carParameters =
        [
            .. UsualVehicles.Select(Known),
            .. roster.carParameters[..^1],
            // These vehicles are unlocked by videos, by a visit to another game, or by a visit to the maker's page.
            Special(Known("Baron"), type: 1, boost: 1.2f),
            Special(Known("Tub"), game: DisplayAppEnumType.Farrowen, coins: true),
            Special(Known("Pixie"), type: 2, boost: 1.1f),
            Special(climber, network: SocialTypeEnum.DISCORD, coins: true),
        ];

        CarSettings Known(string name) => Array.Find(known, car => car.name == name)!;
    }

    private static CarSettings Special(
        CarSettings car,
        int type = 0,
        SocialTypeEnum network = SocialTypeEnum.NONE,
        DisplayAppEnumType game = DisplayAppEnumType.NONE,
        float boost = 1,
        bool coins = false) => new()
        {
            name = car.name,
            displayNameKey = car.displayNameKey,
            sprite = car.sprite,
            speedMultiplier = car.speedMultiplier,
            weight = car.weight,
            itsWideVehicle = car.itsWideVehicle,
            specialType = type,
            socialType = network,
            crossPromoType = game,
            addMoreBoostFactor = boost,
            addMoreCoins = coins,
        };
}
