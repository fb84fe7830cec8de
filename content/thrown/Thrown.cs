namespace GameContent;

/// <summary>The games in which a character is kicked, slapped or pushed off a height.</summary>
internal static class Thrown
{
    /// <summary>Whom the player can choose. Practice makes some fly a little farther.</summary>
    private static readonly (string Name, string Key, float Boost)[] Cast =
    [
        ("Ace", "stunt_ace", 1),
        ("Rocky", "stunt_rocky", 1.1f),
        ("Nova", "stunt_nova", 1.2f),
    ];

    /// <summary>Pixels: what is won right after the start is counted over the needle.</summary>
    private const float BelowPoints = 345;

    public static void Register(ContentRegistry c, ThrownGame game)
    {
        c.Scene(game.Place.Name, game.Place.Build);
        for (var i = 0; i < Cast.Length; i++)
        {
            var name = Cast[i].Name;
            var suit = game.Suits[i];
            c.Template("Cars/" + name, s => BuildCharacter(s, name, suit, game));
            if (game.HasVillain)
                VillainArt.RegisterHero(c, name, suit);
        }
        if (game.HasVillain)
            c.Template("Cars/" + VillainArt.Name, s => BuildCharacter(s, VillainArt.Name, VillainArt.Suit, game));
        SplashScreen.Register(
            c,
            () => game.Ball is { } ball ? game.Place.Poster(ball(), 0.55f) : game.Place.Poster(DriverArt.Flying(game.Suits[0]), 0.5f)
        );
        c.Scene("Main", s =>
        {
            // The first level of each round is always thrown with full power, so it shows no needle.
            var hasNeedle = game.HasNeedle && !Levels.IsAtFirst;
            MainScene.Build(s, new MainParts
            {
                Levels = (scene, levels) => FillLevels(scene, levels, game),
                Vehicles = roster => FillCast(roster, game),
                Bonus = ClinicWay.IsHere ? null : static (_, _) => { },
                Eye = game.Eye,
                Start = hasNeedle ? "stop_in_green" : game.Start,
                // Only a tap is asked for there, and who lets go after it tumbles.
                Aim = hasNeedle ? "hold_to_steer" : game.Aim,
                Choice = MainParts.Characters,
                Skills = game.Skills,
                Hits = game.Hits,
                Targets = game.Targets,
                // Where a ball flies he stays where he is.
                Scores = game.Ball is null ? BlowPlaces.AtEdge : BlowPlaces.InMiddle,
                Pay = (game.MetreWorth, 10),
                IsDriven = false,
                HasFreeDeck = false,
            });
            if (hasNeedle)
                PowerMeter.Build(Ui.Canvas("Canvas-Power", order: 11), game.LeastPower, BelowPoints);
            if (game.Overlay is { } build)
                GameplayScreen.ShowInRuns(build());
            game.Add?.Invoke(s);
        });
    }

    private static void BuildCharacter(SceneBuilder s, string name, Suit suit, ThrownGame game)
    {
        var plate = game.Character(s, name, suit);
        game.Equip?.Invoke(s, plate);
        if (game.InAir is { } poses)
        {
            var figure = FlyingFigure.AddTo(s, plate.ragdollController!.ragdollObject!, poses);
            figure.StrikeFrom(LooksBack.Turn);
            if (game.Fires is { } core)
                FlightFires.AddTo(s, figure, core);
        }
        if (game.BreaksBones)
            XRay.AddTo(s, plate.ragdollController!);
        if (game.Onward != null || VillainArt.Giants.HasCurrent)
            FallenWinner.AddTo(plate.ragdollController!.ragdollObject!, game.Onward ?? default);
    }

    private static void FillCast(NewCarCounterManager roster, ThrownGame game)
    {
        roster.carParameters = [.. Cast.Select((one, i) => Make(one.Name, one.Key, one.Boost, game.Suits[i]))];
        if (!game.HasVillain)
            return;
        var villain = Make(VillainArt.Name, "villain", 1.2f, VillainArt.Suit);
        villain.specialType = 1;
        roster.carParameters = [.. roster.carParameters, villain];

        static CarSettings Make(string name, string key, float boost, Suit suit) =>
            new() { name = name, displayNameKey = key, weight = 400, addMoreBoostFactor = boost, sprite = DriverArt.Portrait(suit) };
    }

    private static void FillLevels(SceneBuilder s, LevelSelectController levels, ThrownGame game)
    {
        var place = game.Place;
        levels.loopLevels = true;
        // For the needle, which not all levels have.
        levels.useHardResetOnButton = game.HasNeedle;
        // Every pass through all levels has its targets farther out.
        var pass = Math.Min(levels.TotalLoopCount, ThrowPlace.Passes - 1);
        levels.levelParameters = [.. place.Levels.Select((one, i) => one.Light.ShineOn(new()
        {
            sceneName = place.Name,
            prefsID = i + 1,
            forcedHero = game.HasVillain ? Cast[i].Name : null,
            levelVersion = pass * place.Levels.Length + i,
            sprite = place.Picture(i),
            // Of 500 m.
            progressBarScale = place.DistanceOf(pass * place.Levels.Length + i) / 500,
        }, one.Light.AddSun(s)))];
        levels.comingSoonSprite = LevelPictures.Unknown;
        if (ClinicWay.IsHere)
            levels.liveOpsSceneParameters = ClinicWay.Settings;
    }
}
