/*
 * Draws the ground cover beside a motorway through a callback that fills the given pen with posts,
 * kerbs and scattered plants. AddPost builds each post, and a separate Close callback adds grit.
 */
namespace GameContent;

/// <summary>The verge of a motorway: posts with reflectors, and dark grass.</summary>
internal static class Verge
{
    private static readonly Color Blades = Color.Hex("2F7A5C");

    public static readonly GroundCover Posts = new("verge", static pen =>
    {
        // Eight steps of 6.25 m put a pair of posts at each z from 0 to 43.75.
        for (var i = 0; i < 8; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddPost(pen, new Vector3(side * 10.6f, 0, i * 6.25f));
        pen.Kerb(Color.Hex("6C7596"), Color.Hex("8791B4"), 9.7f, 0.5f, 16, 1);
        pen.ScatterBeside(14, 11, 16, at => pen.Patch(pen.OneOf(Color.Hex("2C6A5C"), Color.Hex("3A7F66")), at, pen.Chance(1, 2.2f), 0));
        pen.ScatterBeside(70, 11, 16.4f, at => pen.Tuft(at, pen.Chance(0.4f, 0.9f), Blades));
        pen.ScatterBeside(12, 11, 16, at => pen.Flowers(at, 14, 1.2f, Palette.Pink, Palette.Yellow, Color.Hex("2C6A5C")));
    })
    { Close = static pen => Details.Grit(pen, 0, 9, Color.Hex("7F8AB8"), Color.Hex("22273F")) };

    private static void AddPost(GroundPen pen, Vector3 at)
    {
        // The posts are low and thin, because the camera may stop behind a post.
        pen.Mesh.Paint(Palette.White).Box(at + new Vector3(0, 0.24f, 0), new Vector3(0.12f, 0.48f, 0.1f));
        // The sign of X picks the reflector's colour. The reflector sticks out 2.5 cm beyond the
        // post's -z face, so the post doesn't hide it.
        pen.Mesh.Paint(at.X < 0 ? Palette.White : Palette.RailRed)
            .Box(at + new Vector3(0, 0.38f, -0.06f), new Vector3(0.14f, 0.14f, 0.03f));
    }
}
