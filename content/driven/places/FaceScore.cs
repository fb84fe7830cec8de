namespace GameContent;

/// <summary>
/// Tells on how many pumpkins with a face somebody has come down, of how many that throw him into the target. Enough of them
/// shine.
/// </summary>
internal sealed class FaceScore : BouncingCount
{
    private PumpkinPatch? _patch;
    private int _needed = -1;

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

    protected override void OnFirstFrame() => _patch = Search.First<PumpkinPatch>();

    protected override void FrameStep()
    {
        base.FrameStep();
        // Upgrades are still bought.
        if (_patch.OrNone() is { faces: 0 } patch && patch.Needed != _needed)
            Tell(patch);
    }

    public void Show(PumpkinPatch patch)
    {
        Search.First<SteeringHint>().OrNone()?.End();
        Tell(patch);
        Jump();
    }

    private void Tell(PumpkinPatch patch)
    {
        _needed = patch.Needed;
        count.Text = $"{patch.faces}/{_needed}";
        count.Color = patch.faces >= _needed ? ScreenLook.Sun : Color.White;
    }
}
