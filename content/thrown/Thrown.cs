namespace GameContent;

/// <summary>Sets up the editions in which a character is kicked, slapped or pushed off a high place.</summary>
internal static class Thrown
{
    /// <summary>The characters to choose from. The later ones fly a little farther.</summary>
    private static readonly (string Name, string Key, float Boost)[] Cast =
    [
        ("Ace", "stunt_ace", 1),
        ("Rocky", "stunt_rocky", 1.1f),
        ("Nova", "stunt_nova", 1.2f),
    ];

    /// <summary>
    /// Distance of the power gauge from the top of the screen, in pixels. The space above it is for the coins that players win
    /// right after the start.
    /// </summary>
    private const float NeedleTop = 345;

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
            // The first level has no power gauge with a needle, because the character is always thrown with full power there.
            var hasNeedle = game.HasNeedle && !Levels.IsAtFirst;
            MainScene.Build(s, new MainParts
            {
                Levels = (scene, levels) => FillLevels(scene, levels, game),
                Vehicles = roster => FillCast(roster, game),
                HasMissions = false,
                MakeCamera = game.BuildCamera,
                StartText = hasNeedle ? "stop_in_green" : game.Start,
                // In levels with a power gauge, the start text is about the needle, so this text must tell the player to hold the finger
                // down.
                HoldText = hasNeedle ? "hold_to_steer" : game.Aim,
                Choice = MainParts.Characters,
                Skills = game.Skills,
                Hits = game.Hits,
                Targets = game.Targets,
                // The coins earned are shown in the middle of the screen in games with a ball. In other games the character is
                // there, so the coins are shown at the edge.
                Scores = game.Ball is null ? PaymentPlaces.AtEdge : PaymentPlaces.InMiddle,
                Pay = (game.MetreWorth, 10),
                IsDriven = false,
                HasFreeDeck = false,
            });
            if (hasNeedle)
                PowerMeter.Build(Ui.Canvas("Canvas-Power", order: 11), game.MinPower, NeedleTop);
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
            figure.StrikeFrom(TurnedToPlayer.Angle);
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
        roster.carParameters = [.. Cast.Select((character, i) => Make(character.Name, character.Key, character.Boost, game.Suits[i]))];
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
        // In games where a gauge's needle sets the strength of the throw, choosing a level restarts the run completely.
        levels.useHardResetOnButton = game.HasNeedle;
        // Each time the player goes through all levels again, the targets stand farther away.
        var pass = Math.Min(levels.TotalLoopCount, ThrowPlace.Rounds - 1);
        levels.levelParameters = [.. place.Levels.Select((character, i) => character.Light.ShineOn(new()
        {
            sceneName = place.Name,
            prefsID = i + 1,
            forcedHero = game.HasVillain ? Cast[i].Name : null,
            levelVersion = pass * place.Levels.Length + i,
            sprite = place.Picture(i),
            // At a scale of 1 the progress bar represents 500 m.
            progressBarScale = place.DistanceOf(pass * place.Levels.Length + i) / 500,
        }, character.Light.AddSun(s)))];
        levels.comingSoonSprite = LevelPictures.Unknown;
        if (ClinicAccess.IsHere)
            levels.liveOpsSceneParameters = ClinicAccess.Settings;
    }
}
