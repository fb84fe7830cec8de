namespace GameContent;

/// <summary>The main scene of the edition in which a weapon throws the character.</summary>
internal static class RangeScene
{
    /// <summary>Names the levels in saves, apart from those of other scenes.</summary>
    private const int FirstLevelId = 420;

    public static void Register(ContentRegistry c)
    {
        c.Scene(RangeLevel.Name, RangeLevel.Build);
        c.Template("Cars/" + Stuntman.Name, Stuntman.Build);
        VillainArt.Register(c);
    }

    public static void RegisterMain(ContentRegistry c) => c.Scene("Main", Build);

    private static void Build(SceneBuilder s)
    {
        var menu = LaunchScene.Build(s, Stuntman.Name, RangeLevel.Name, FirstLevelId, RangeLevel.All, Weapons.All);
        menu.useWeaponAnimationControllers = true;
        ChoiceMenu.Lock(menu, Weapons.Hammer);
        s.Object("Camera", at: new Vector3(-6, 14, -12)).Add<YardCamera>().Object.Add<RangeEye>();
    }
}
