namespace GameContent;

/// <summary>
/// High upgrades can be taken back and had again for nothing, to suit the vehicle to a level. The steps lie where the price is.
/// </summary>
internal static class UpgradeSteps
{
    private const float Side = 72;

    /// <summary>The price beside the way down.</summary>
    private const float Small = 0.72f;

    /// <param name="price">Moves aside while there is only a way down.</param>
    public static void Add(
        UpgradeButton upgrade,
        SceneObject price,
        CarParameterManager upgrades,
        Action<CarParameterManager> down,
        Action<CarParameterManager> up
    )
    {
        var labels = price.Add<ButtonLabels>();
        labels.symmetricLocalPos = price.Transform.LocalPosition;
        labels.asymmetricLocalPos = labels.symmetricLocalPos + new Vector3(Side, Side * (1 - Small), 0) / 2;
        labels.asymmetricLocalScale = new Vector3(Small, Small, 1);
        upgrade.buttonLabels = labels;

        var card = upgrade.Object;
        var place = Place.Bottom(0, 30, UpgradeCards.Width - 44, Side);
        var last = Ui.Group(card, "Last", place);
        AddStep(last, "Down", Place.Left(0, 0, Side, Side)).OnClick.Bind(upgrades, down);
        last.SetActive(false);
        upgrade.asymmetricalButtons = last;

        var between = Ui.Box(card, "Between", place, ScreenLook.Ink, BoxStyle.Round).Object;
        var half = (UpgradeCards.Width - 44) / 2;
        AddStep(between, "Down", Place.Left(0, 0, half, Side)).OnClick.Bind(upgrades, down);
        AddStep(between, "Up", Place.Right(0, 0, half, Side), isUp: true).OnClick.Bind(upgrades, up);
        between.SetActive(false);
        upgrade.symmetricalButtons = between;

        // The highest level has no price, but a way down.
        var most = upgrade.maxLevelContent!;
        most.Transform.SetParent(card.Transform);
        Place.TopRight(2, 110, 116, 54).ApplyTo(most.Rect);
    }

    private static Button AddStep(SceneObject parent, string name, Place place, bool isUp = false)
    {
        var step = Ui.Button(
            parent,
            name,
            place,
            ScreenLook.Key(isUp ? ScreenLook.Green : ScreenLook.Track) with
            {
                Radius = BoxStyle.Round,
                Shine = Color.Clear,
                LipHeight = 6,
                BorderWidth = 5,
            }
        );
        Ui.Box(step.Object, "Stroke", Place.Middle(0, 3, 36, 10), Color.White, 5).TakesPointer = false;
        if (isUp)
            Ui.Box(step.Object, "Stroke", Place.Middle(0, 3, 10, 36), Color.White, 5).TakesPointer = false;
        return step;
    }
}
