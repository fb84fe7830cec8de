namespace GameContent;

/// <summary>
/// Shows how many pumpkins with a face the vehicle has landed on, and how many such pumpkins there are in the level: one in each row.
/// </summary>
internal sealed class FaceScore : BouncingCount
{
    public static SceneObject Build()
    {
        var pill = Ui.Box(Ui.Canvas("Canvas-Faces"), "Faces", Place.TopLeft(45, 267, 260, 92), ScreenLook.Pill).Object;
        Ui.Picture(
            pill,
            "Face",
            Place.Left(10, 0, 84, 84),
            Portrait.Of("pumpkin face", new Vector3(-20, 0, 0), static mesh => mesh.Add(HarvestThings.Lantern))
        ).TakesPointer = false;
        pill.Add<FaceScore>().count = ScreenLook.Number(pill, "Count", Place.Left(98, 0, 150, 84), 58);
        return pill;
    }

    protected override void OnFirstFrame()
    {
        if (Search.First<PumpkinPatch>() is { } patch)
            ShowCount(patch);
    }

    public void Show(PumpkinPatch patch)
    {
        Search.First<SteeringHint>().OrNone()?.End();
        ShowCount(patch);
        Grow();
    }

    private void ShowCount(PumpkinPatch patch)
    {
        count.Text = $"{patch.faces}/{patch.rows}";
        count.Color = patch.faces == patch.rows ? ScreenLook.Sun : Color.White;
    }
}
