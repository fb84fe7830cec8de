/*
 * Builds a pill on its own canvas with a pumpkin portrait and a number that starts at 0, which
 * Show later replaces with the total it is given.
 */
namespace GameContent;

/// <summary>Shows how many pumpkins with a face the vehicle has bounced off.</summary>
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
        var score = pill.Add<FaceScore>();
        score.count = ScreenLook.Number(pill, "Count", Place.Left(98, 0, 150, 84), 58);
        score.count.Text = "0";
        return pill;
    }

    public void Show(int faces)
    {
        // Showing a score also ends the steering hint; the ?. skips this when none is found.
        Search.First<SteeringHint>().OrNone()?.End();
        count.Text = $"{faces}";
        Grow();
    }
}
