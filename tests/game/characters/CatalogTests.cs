using Game.Character.Outfit;
using static Game.Character.Outfit.OutfitEnums;

namespace Game.Tests.Characters;

public class CatalogTests
{
    [Fact]
    public void Buying_a_character_unlocks_pays_and_selects_it_in_this_order()
    {
        using var run = Start(static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            s.Object("Characters").Add<CharacterManager>().characters =
            [
                Entry("A", true, OutfitCurrencyEnum.gems, 50),
                Entry("B", false, OutfitCurrencyEnum.coins, 300),
                Entry("C", false, OutfitCurrencyEnum.coins, 100),
                Entry("D", false, OutfitCurrencyEnum.gems, 10),
                Entry("E", true, OutfitCurrencyEnum.coins, 0),
            ];
        });
        var characters = CharacterManager.Instance!;
        Assert.Equal("EACBD", string.Concat(characters.Characters.Select(static one => one.name)));
        Assert.Equal("E", characters.GetSelectedCharacter()!.name);
        characters.SelectDefaultOrLastCharacter();
        var cheap = characters.Characters[2];
        Assert.False(characters.TryUnlockCharacter(cheap));
        CoinsManager.Instance!.AddCoins(120, false, false);
        Assert.True(cheap.IsAvailableToBuy);

        var told = new List<string>();
        void Unlocked(CharacterManager.CharaterParameters one) => told.Add($"{one.name} with {CoinsManager.Instance!.coinsValueFast}");
        void Selected(CharacterManager.CharaterParameters one, bool on) => told.Add(one.name + (on ? " on" : " off"));
        CharacterManager.CharacterUnlockedEvent += Unlocked;
        CharacterManager.CharacterSelectedStateEvent += Selected;
        Assert.True(characters.TryUnlockCharacter(cheap));
        Assert.False(characters.SelectCharacter(cheap));
        CharacterManager.CharacterUnlockedEvent -= Unlocked;
        CharacterManager.CharacterSelectedStateEvent -= Selected;
        Assert.Equal(["C with 120", "E off", "C on"], told);
        Assert.Equal(20u, CoinsManager.Instance.coinsValueFast);
        Assert.Equal((1, "C"), (Preferences.Get("char_u_C", 0), Preferences.Get("char_s", "")));
    }

    [Fact]
    public void Only_one_outfit_item_is_worn_per_slot()
    {
        using var run = Start(static s =>
        {
            var outfits = s.Object("Outfits").Add<OutfitManager>();
            outfits.items =
            [
                Cloth(OutfitItemEnum.capeRed, OutfitGroupEnum.back),
                Cloth(OutfitItemEnum.crown, OutfitGroupEnum.head),
                Cloth(OutfitItemEnum.winterHat, OutfitGroupEnum.head),
            ];
            foreach (var item in outfits.items)
                s.Object(item.itemType.ToString()).Add<OutfitItem>().itemType = item.itemType;
        });
        var wardrobe = OutfitManager.Instance!;
        var things = Search.All<OutfitItem>(inactive: true);
        string Worn() => string.Join(' ', things.Where(static thing => thing.Object.Active).Select(static thing => thing.itemType));
        Assert.Equal("", Worn());
        wardrobe.SelectOutfitItem(OutfitItemEnum.capeRed);
        wardrobe.SelectOutfitItem(OutfitItemEnum.crown);
        Assert.Equal("capeRed crown", Worn());
        wardrobe.SelectOutfitItem(OutfitItemEnum.winterHat);
        Assert.Equal("capeRed winterHat", Worn());
        Assert.Equal(3, Preferences.Get("it_s_0", -1));
        wardrobe.SwitchSelectionOutfitItem(OutfitItemEnum.winterHat);
        Assert.Equal("capeRed", Worn());
        Assert.Equal(-1, Preferences.Get("it_s_0", 0));
    }

    private static GameRun Start(Action<SceneBuilder> build)
    {
        var run = FreshRun.Start();
        run.Load(build);
        run.Step();
        return run;
    }

    private static CharacterManager.CharaterParameters Entry(string name, bool owned, OutfitCurrencyEnum currency, int price) =>
        new() { name = name, prefsName = name, isDefaultUnlocked = owned, currency = currency, price = price };

    private static OutfitManager.OutfitItemParameters Cloth(OutfitItemEnum type, OutfitGroupEnum group) =>
        new() { itemType = type, groupType = group, isDefaultUnlocked = true };
}
