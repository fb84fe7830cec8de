namespace Game.Character.Outfit;

/// <summary>The kinds of clothing. The numbers are stored in preferences and scenes.</summary>
public sealed class OutfitEnums : Component
{
    /// <summary>The parts of the body on which clothing is worn. Only one piece of clothing can be worn on each part.</summary>
    public enum OutfitGroupEnum
    {
        head = 0,
        elbow = 1,
        chest = 2,
        back = 3,
        knee = 4,
    }

    public enum OutfitItemEnum
    {
        crown = 0,
        baseballCap = 1,
        astronautHelmet = 2,
        winterHat = 3,
        motocycleHelmet = 4,
        armorHelmet = 5,
        horseHelmet = 6,
        mickeyEars = 7,
        elbowProtector = 50,
        swimmingArmRing = 51,
        baseballShirt = 100,
        armorChest = 101,
        pizzaAd = 102,
        flaming = 103,
        barrel = 104,
        bulletproof = 105,
        swimmingRing = 106,
        dragonTail = 150,
        capeRed = 151,
        kneeProtector = 200,
    }

    public enum OutfitCurrencyEnum
    {
        coins = 0,
        gems = 1,
    }
}
