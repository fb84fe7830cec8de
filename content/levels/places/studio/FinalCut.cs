/*
 * Creates a canvas with three stars and a clapperboard, each with a scale animation made by Pop.
 * When the clapperboard's animation starts, its event plays the "stars" clip, but only after a won
 * run. The clip then calls InvokeAnim on the title component three times, with the indexes of the
 * stars. Both pictures are drawn from small meshes through Portrait.
 */
namespace GameContent;

/// <summary>
/// The animation at the beginning of the result screen: a clapperboard comes down, and three stars jump out of it one after the
/// other.
/// </summary>
internal static class FinalCut
{
    /// <summary>The clapperboard appears after this time, in seconds. By then the distance display has moved out of the way.</summary>
    private const float ClapperDelay = 0.15f;

    public static void Build()
    {
        var canvas = Ui.Canvas("Canvas-FinalCut", order: 12);
        var stage = Ui.Group(canvas, "FinalCut", Place.Middle(0, -540, 0, 0));
        var clips = stage.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        var title = stage.Add<CongraculationTitle>();
        title.anims = new AnimatedObject[3];
        for (var i = 0; i < 3; i++)
        {
            // The stars stand at x = -230, 0 and 230, with the middle one 60 higher.
            var star = Ui.Group(stage, "Star", Place.Middle((i - 1) * 230, i == 1 ? 60 : 0, 200, 200));
            Sheet.Picture(star, "Picture", Place.Fill(), Star);
            title.anims[i] = Pop(star, 0.6f);
        }
        // Added after the stars, so that it is drawn in front of them.
        var clapper = Ui.Group(stage, "Clapper", Place.Middle(0, -230, 330, 330));
        Sheet.Picture(clapper, "Picture", Place.Fill(), Clapper);
        title.endGameAnim = Pop(clapper, 0.8f, ClapperDelay);
        // The "Nothing" track changes no scale. Its keys only give the clip a length of one
        // second.
        clips.AddClip(
            new AnimationClip("stars")
                .Grow("Nothing", (0, Vector3.One), (1, Vector3.One))
                .Call(0.1f, nameof(CongraculationTitle.InvokeAnim), 0)
                .Call(0.2f, nameof(CongraculationTitle.InvokeAnim), 1)
                .Call(0.3f, nameof(CongraculationTitle.InvokeAnim), 2)
        );
        title.endGameAnim.OnAnimationStartEvent.Bind(clips, static c =>
        {
            if (GameManager.win)
                c.Play();
        });
    }

    private static AnimatedObject Pop(SceneObject thing, float length, float from = 0)
    {
        var pop = thing.Add<AnimatedObject>();
        pop.useIndependentTime = true;
        pop.animDuration = length;
        pop.useScale = true;
        // The scale overshoots to 1.2, settles at 1 and returns to 0. The delay counts toward the
        // length: the clapperboard grows from 0.15 and is gone at 0.8. To keep the keys in order,
        // the length must be at least the delay plus 0.35.
        pop.scaleCurve = Curve.Flat((from, 0), (from + 0.12f, 1.2f), (from + 0.2f, 1), (length - 0.15f, 1), (length, 0));
        thing.Transform.LocalScale = Vector3.One;
        return pop;
    }

    private static Sprite Star => Portrait.Of("film star", new Vector3(0, 18, 0), static mesh => MenuIcons.AddStar(mesh));

    private static Sprite Clapper => Portrait.Of("clapper", new Vector3(-8, 16, 0), static mesh =>
    {
        mesh.Paint(Palette.Dark).Box(new(0, -0.25f, 0), new(2, 1.3f, 0.2f), 0.06f);
        // Moves the origin to the left end of the upper bar, so that the bar tilts around its
        // hinge. Without the Pop below, the lower stripes would tilt too.
        mesh.Push().Move(-0.95f, 0.5f, 0).Turn(0, 0, 16);
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Dark).Box(new(0.17f + i * 0.335f, 0.1f, 0), new(0.335f, 0.26f, 0.24f));
        mesh.Pop();
        // The colours alternate the opposite way from the upper bar, so white meets dark.
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 1 ? Palette.White : Palette.Dark).Box(new(-0.83f + i * 0.335f, 0.4f, 0), new(0.335f, 0.22f, 0.24f));
        mesh.Paint(Palette.White).Box(new(0, -0.2f, -0.11f), new(1.6f, 0.07f, 0.04f)).Box(new(0, -0.55f, -0.11f), new(1.6f, 0.07f, 0.04f));
    });
}
