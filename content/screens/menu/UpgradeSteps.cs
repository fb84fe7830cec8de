namespace GameContent;

/// <summary>
/// Lets players lower an upgrade and raise it again for free, to suit the vehicle to a level. The step buttons are in the place of the
/// price.
/// </summary>
internal static class UpgradeSteps
{
    private const float ButtonSize = 72;

    /// <summary>Scale of the price while it is beside a step button.</summary>
    private const float PriceScale = 0.72f;

    /// <param name="price">
    /// The label with the price of the next level. When a button that lowers the upgrade appears beside this label, the label shrinks and
    /// moves to the right.
    /// </param>
    public static void AddTo(
        UpgradeButton upgrade,
        SceneObject price,
        CarParameterManager upgrades,
        Action<CarParameterManager> down,
        Action<CarParameterManager> up
    )
    {
        var labels = price.Add<ButtonLabels>();
        labels.symmetricLocalPos = price.Transform.LocalPosition;
        labels.asymmetricLocalPos = labels.symmetricLocalPos + new Vector3(ButtonSize, ButtonSize * (1 - PriceScale), 0) / 2;
        labels.asymmetricLocalScale = new Vector3(PriceScale, PriceScale, 1);
        upgrade.buttonLabels = labels;

        var card = upgrade.Object;
        var place = Place.Bottom(0, 30, UpgradeCards.Width - 44, ButtonSize);
        var lastSteps = Ui.Group(card, "Last", place);
        AddStep(lastSteps, "Down", Place.Left(0, 0, ButtonSize, ButtonSize)).OnClick.Bind(upgrades, down);
        lastSteps.SetActive(false);
        upgrade.asymmetricalButtons = lastSteps;

        var steps = Ui.Box(card, "Between", place, ScreenLook.Ink, BoxStyle.Round).Object;
        var half = (UpgradeCards.Width - 44) / 2;
        AddStep(steps, "Down", Place.Left(0, 0, half, ButtonSize)).OnClick.Bind(upgrades, down);
        AddStep(steps, "Up", Place.Right(0, 0, half, ButtonSize), isUp: true).OnClick.Bind(upgrades, up);
        steps.SetActive(false);
        upgrade.symmetricalButtons = steps;

        // The buttons that lower and raise the upgrade replace the price. The label for the highest level would be in the same place, so
        // move this label up.
        var maxLevel = upgrade.maxLevelContent!;
        maxLevel.Transform.SetParent(card.Transform);
        Place.TopRight(2, 110, 116, 54).ApplyTo(maxLevel.Rect);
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
