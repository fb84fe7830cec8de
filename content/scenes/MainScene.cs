namespace GameContent;

/// <summary>
/// The scene in which all runs take place. It contains the managers, the camera and all screens. The level is loaded separately.
/// </summary>
internal static class MainScene
{
    /// <summary>
    /// Coins for each metre of a run in the game's main edition, whether the run is won or lost. Bonuses are added to that.
    /// </summary>
    public const float CoinsPerMetre = 1.5f;

    /// <summary>
    /// Coins for hitting an object that has no value of its own, in the game's main edition. The number for a single hit varies around this
    /// value.
    /// </summary>
    public const float CoinsPerHit = 5;

    public static void Build(SceneBuilder s)
    {
        Build(s, new MainParts
        {
            Vehicles = Garage.Fill,
            Prices = VehicleParameters.LongCoursePrices,
            Growth = VehicleParameters.LongCourse,
            Income = VehicleParameters.LongCourseIncome,
            Scores = PaymentPlaces.BelowGauges,
            // Pays mainly for distance, and little for destroyed objects.
            Pay = (CoinsPerMetre, CoinsPerHit),
        });
        s.Object("UpgradePush").Add<UpgradePush>();
    }

    public static void Build(SceneBuilder s, MainParts parts)
    {
        var common = new MainBase(s);
        var game = common.Game;
        var wallets = common.Wallets;
        game.ENABLE_OFFLINE_CHECKER = parts.NeedsNetwork;
        s.Object("VehicleReporter").Add<VehicleReporter>();
        s.Object("KeyHolder").Add<KeyHolder>();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        parts.Levels(s, levels);

        var roster = s.Object("NewCarCounterManager").Add<NewCarCounterManager>();
        parts.Vehicles(roster);
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        upgrades.priceCurve = parts.Prices ?? upgrades.priceCurve;
        upgrades.maxParameters.coinsMultiplier = parts.Income ?? upgrades.maxParameters.coinsMultiplier;
        upgrades.fakeParametersFrom0To100Curve = parts.Growth ?? upgrades.fakeParametersFrom0To100Curve;
        parts.Strengths?.Invoke(upgrades);
        s.Object("ShadowDistance").Add<ShadowDistanceController>();
        var marks = s.Object("Skidmarks").Add<MeshRenderer>();
        marks.SharedMaterial = VehicleMaterials.SkidMarks;
        var skids = marks.Object.Add<Skidmarks>();
        // Skid marks lie above everything that is painted on the ground.
        skids.defaultUp = Vector3.UnitY;
        skids.groundOffset = 0.07f;
        GroundShadow.Build(s);
        game.cam = parts.MakeCamera(s);
        game.cam.Object.Add<CameraMirror>();
        game.cam.Object.Add<RunCamera>();
        SceneEffects.Build(s, game.cam!.Object);
        WetLens.Build(s, game.cam);
        parts.AddToCamera?.Invoke(s, game.cam);
        LoserView.Build(s, game.cam);
        var billboards = s.Object("GadsmeBinding").Add<GadsmeBinding>();
        billboards.gadsmeCamera = game.cam;
        billboards.crossPromoOrder = SiblingGames.Order;
        var sun = s.Object("Sun");
        sun.Add<Light>().BecomeSun();
        levels.defaultDirectionalLightObject = sun;

        var missions = parts.HasMissions && parts.Bonus is null ? MissionScreens.BuildManagers(s) : null;
        BuildBoards(s, parts, common, upgrades, roster, missions);
        var bar = Ui.Canvas("Canvas-Dynamic", order: 15);
        TopBar.Build(bar, wallets, missions);
        TopBar.AddStore(bar);
        if (ClinicAccess.IsHere)
            ClinicAccess.MakeRoom(bar);
    }

    private static void BuildBoards(
        SceneBuilder s,
        MainParts parts,
        MainBase common,
        CarParameterManager upgrades,
        NewCarCounterManager roster,
        LiveOpsManager? missions
    )
    {
        var game = common.Game;
        var wallets = common.Wallets;
        var gameplay = Ui.Canvas("Canvas-Gameplay");
        var screens = Ui.Canvas("Canvas-Boards", order: 10);
        // The wheel of fortune is drawn behind the displays of coins and gems. The store is drawn in front of the wheel, and the waiting
        // screen covers both.
        var wheel = Ui.Canvas("Canvas-Wheel", order: 12);
        var store = Ui.Canvas("Canvas-Store", order: 13);
        var waiting = Ui.Canvas("Canvas-Waiting", order: 14);
        var boards = MainBase.AddBoards(s, game, screens, board => board switch
        {
            Board.gamePlay or Board.gamePlayLO => gameplay,
            Board.coinsStore => store,
            Board.waitForPM => waiting,
            _ => null,
        });

        PlayMenuScreen.Build(boards.boards[(int)Board.playMenu]!, game, upgrades, roster, parts);
        var gauges = GameplayScreen.Build(
            boards.boards[(int)Board.gamePlay]!,
            game,
            parts.IsDriven && parts.HasBoost ? parts.Skills[1].Picture() : null
        );
        PointsDisplay.Build(boards.boards[(int)Board.gamePlay]!, parts.Scores, parts.Pay, gauges);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!, parts.Dial, parts.Targets);
        if (parts.FindsGems)
            ResultScreen.AddGems(boards.boards[(int)Board.resultPage]!);
        if (parts.Targets > 0)
            TargetsRow.AddCounter(parts.Targets);
        LevelSelectScreen.Build(boards.boards[(int)Board.levelSelect]!);
        if (parts.HasVehicleBoard)
            CarSelectScreen.Build(s, boards.boards[(int)Board.carSelect]!, parts.Choice.Title);
        common.FillCommonBoards(boards.boards, hasMirror: true);

        parts.Store(boards.boards[(int)Board.coinsStore]!, wallets);
        FortuneWheelScreen.Build(wheel, wallets, game, parts.Skills);

        PromotionScreen.BuildOffers(screens);
        var top = Ui.Canvas("Canvas-Popups", order: 20);
        if (parts.Bonus is { } bonus)
        {
            bonus(boards, top);
        }
        else if (ClinicAccess.IsHere)
        {
            ClinicAccess.Build(boards, top);
        }
        else if (missions != null)
        {
            MoreMenuButtons.AddMissions(boards.boards[(int)Board.playMenu]!.Object);
            MissionScreens.BuildMenu(boards.boards[(int)Board.liveOps_playMenu]!, missions);
            MissionScreens.BuildResult(boards.boards[(int)Board.liveOps_resultPage]!);
        }
        if (parts.IsDriven)
            TutorialScreen.Build(top, upgrades, parts);
        else
            TutorialScreen.PointToFirst(upgrades);
        MysteryBoxScreen.BuildPanel(top, parts.Choice.Unlocked);
        UnlockNotice.Build(top, parts.Choice.Unlocked, parts.HasFreeDeck);
        LoopNotice.Build(top);
        QuestionScreen.Build(top);
        SplashScreen.Build(top);
    }

    /// <summary>Makes a button open another screen.</summary>
    public static void Goes(Button button, Board board)
    {
        var changer = button.Object.Add<GameStateChanger>();
        changer.boardToChange = board;
        button.OnClick.Bind(changer, static c => c.ChangeState());
    }
}
