namespace GameContent;

/// <summary>
/// Draws on the deck of a ramp and along its edges. Positions along the deck are given in pieces of 1.5 m, starting at the back, where
/// vehicles start.
/// </summary>
/// <param name="marks">Receives the marks that lead the player and show the speed.</param>
/// <param name="half">Half the width of the deck.</param>
internal sealed class RampPen(MeshBuilder mesh, MeshBuilder marks, Vector3[] line, float half, CourseLook look)
{
    public const float RailWidth = 0.55f;
    public const float RailHeight = 0.75f;

    private const float DefaultLift = 0.03f;

    /// <summary>How far the tip of a V-shaped arrow is ahead of the arrow's two other ends, in pieces of the ramp (1.5 m each).</summary>
    private const float ArrowLength = 1.1f;

    /// <summary>
    /// An arrow consists of two V-shaped lines, one behind the other. This is the length of both lines and the gap between them, measured
    /// in the middle of the arrow, in pieces of the ramp (1.5 m each).
    /// </summary>
    private const float ArrowDepth = 0.65f;

    /// <summary>Width of each of an arrow's two lines, in pieces of the ramp (1.5 m each).</summary>
    private const float ArrowLineWidth = 0.2f;

    /// <summary>Length of the coloured strip at the end of the ramp, in pieces of the ramp (1.5 m each).</summary>
    private const float LipLength = 0.4f;

    /// <summary>
    /// Distance of the dashed lines from the middle, in metres. The dashed lines continue the lines of the lane at the start.
    /// </summary>
    private const float DashDistance = 1.9f;

    public MeshBuilder Mesh => mesh;

    public CourseLook Look => look;

    public float Half => half;

    private float ArrowHalfWidth => Math.Min(half / 2, 3.75f);

    public int Pieces => line.Length - 1;

    /// <summary>A point above the middle of a rail.</summary>
    public Vector3 OnRail(int side, float at, float lift = RailHeight) => On(side * (half + RailWidth / 2), at, lift);

    /// <param name="x">Distance to the right of the middle, in metres.</param>
    public Vector3 On(float x, float at, float lift = DefaultLift)
    {
        var i = Math.Clamp((int)at, 0, line.Length - 2);
        return Vector3.Lerp(line[i], line[i + 1], at - i) + new Vector3(x, lift, 0);
    }

    /// <summary>Draws a rectangle within one piece of the deck.</summary>
    public void Field(Color color, float left, float right, float from, float to, float lift = DefaultLift) =>
        Field(mesh, color, left, right, from, to, lift);

    private void Field(MeshBuilder on, Color color, float left, float right, float from, float to, float lift) =>
        on.Paint(color).Quad(On(left, from, lift), On(left, to, lift), On(right, to, lift), On(right, from, lift));

    /// <summary>Draws a strip over any number of pieces of the deck.</summary>
    public void Lane(Color color, float left, float right, float from, float to, float lift = DefaultLift) =>
        Lane(mesh, color, left, right, from, to, lift);

    private void Lane(MeshBuilder on, Color color, float left, float right, float from, float to, float lift)
    {
        while (from < to)
        {
            var next = Math.Min(MathF.Floor(from) + 1, to);
            Field(on, color, left, right, from, next, lift);
            from = next;
        }
    }

    /// <summary>
    /// Draws a line over the length of one piece of the deck. The line starts at one sideways position and ends at another.
    /// </summary>
    public void Track(Color color, int piece, float from, float to, float width, float lift = DefaultLift)
    {
        var side = new Vector3(width / 2, 0, 0);
        var near = On(from, piece, lift);
        var far = On(to, piece + 1, lift);
        marks.Paint(color).Quad(near - side, far - side, far + side, near + side);
    }

    /// <summary>An arrow in the middle of the deck that points ahead.</summary>
    public void Arrow(Color color, float at)
    {
        // The arrow lies flat, and the camera is low behind the vehicle. To be recognisable from there, the arrow is long, and about half
        // as wide as a usual deck. It consists of two V-shaped lines, because a single broad one would look like an empty wedge.
        const float lift = 0.08f;
        var side = new Vector3(ArrowHalfWidth, 0, 0);
        foreach (var from in (ReadOnlySpan<float>)[at, at + ArrowDepth - ArrowLineWidth])
        {
            var wing = On(0, from, lift);
            var end = On(0, from + ArrowLineWidth, lift);
            var notch = On(0, from + ArrowLength, lift);
            var tip = On(0, from + ArrowLength + ArrowLineWidth, lift);
            marks.Paint(color).Quad(notch, tip, end + side, wing + side).Quad(wing - side, end - side, tip, notch);
        }
    }

    /// <summary>Covers the whole deck with a single colour that gets lighter toward the end.</summary>
    public void FarDeck()
    {
        for (var i = 0; i < Pieces; i++)
            Field(
                marks,
                Color.Lerp(look.Deck, look.DeckLight, (float)i / Pieces),
                -half,
                half,
                i,
                Math.Min(i + 1, Pieces - LipLength),
                0.1f
            );
    }

    /// <summary>Arrows almost as wide as the deck. Each arrow is a broad V-shaped line that points ahead.</summary>
    public void FarArrows(int from)
    {
        const int spacing = 12;
        const int length = 3;
        marks.Paint(Color.Lerp(look.Arrow, look.DeckLight, 0.15f).WithAlpha(look.Shines ? 0 : look.Arrow.A));
        // Draw the line piece by piece, because the deck bends.
        for (var at = from; at + 2 * length < Pieces; at += spacing)
            for (var i = 0; i < length; i++)
                for (var row = 0; row < length; row++)
                {
                    marks.Quad(Spot(-1, i + 1, row), Spot(-1, i + 1, row + 1), Spot(-1, i, row + 1), Spot(-1, i, row));
                    marks.Quad(Spot(1, i, row), Spot(1, i, row + 1), Spot(1, i + 1, row + 1), Spot(1, i + 1, row));

                    Vector3 Spot(int side, int sideways, int ahead) =>
                        On(side * half * 0.8f * sideways / length, at + length - sideways + ahead, 0.2f);
                }
    }

    /// <summary>Adds dashed lines on both sides of the arrows. The dashes rush past the vehicle and show players how fast it is.</summary>
    public void Dashes(Color color, int from)
    {
        const int spacing = 4;
        const float length = 2.8f;
        for (var i = from; i + length < Pieces; i += spacing)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Lane(marks, color, side * DashDistance - 0.1f, side * DashDistance + 0.1f, i, i + length, 0.08f);
    }

    /// <summary>
    /// Slanted bars along both edges of the deck. They fill the otherwise bare area in front of the camera and give a sense of speed.
    /// </summary>
    public void Bars(Color color, int from)
    {
        const int spacing = 2;
        const float length = 0.7f;
        const float slant = 0.9f;
        const float lift = 0.08f;
        var inner = half * 0.66f;
        var outer = half * 0.94f;
        marks.Paint(color);
        for (var i = from; i + spacing < Pieces; i += spacing)
        {
            marks.Quad(On(inner, i + slant, lift), On(inner, i + slant + length, lift), On(outer, i + length, lift), On(outer, i, lift));
            marks.Quad(
                On(-outer, i, lift),
                On(-outer, i + length, lift),
                On(-inner, i + slant + length, lift),
                On(-inner, i + slant, lift)
            );
        }
    }

    /// <summary>A band across the last metres in alternating colours, which shows players where the ramp ends.</summary>
    public void LipBand()
    {
        var marks = (int)half * 2 + 1;
        var cell = half * 2 / marks;
        for (var i = 0; i < marks; i++)
            Field(i % 2 == 0 ? look.LipGap : look.Lip, i * cell - half, (i + 1) * cell - half, Pieces - LipLength, Pieces, 0.1f);
    }

    /// <summary>Draws a tyre track over an arrow.</summary>
    public void OnArrow(Color color, float at, float x, float width)
    {
        const float lift = 0.09f;
        var left = x - width / 2;
        var right = x + width / 2;
        marks
            .Paint(color)
            .Quad(
                On(left, Foot(left), lift),
                On(left, Foot(left) + ArrowDepth, lift),
                On(right, Foot(right) + ArrowDepth, lift),
                On(right, Foot(right), lift)
            );

        float Foot(float side) => at + ArrowLength * (1 - Math.Abs(side) / ArrowHalfWidth);
    }

    /// <summary>Builds both rails by moving a cross-section along the edges of the deck.</summary>
    public void Edge(ReadOnlySpan<Vector2> section, Func<int, Color> colors)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Sweep(Array.ConvertAll(line, point => point + new Vector3(side * (half + RailWidth / 2), 0, 0)), section, true, colors);
    }

    /// <summary>Colour of the marks on the deck. Pure white would look like a grey hole where the vehicle's shadow falls on it.</summary>
    public Color Mark => Color.Lerp(look.Arrow, look.DeckLight, 0.55f).WithAlpha(look.Arrow.A);

    public Color Band(int piece) => piece / 3 % 2 == 0 ? look.Deck : look.DeckLight;

    /// <summary>The deck's colour where many vehicles have driven.</summary>
    public Color Worn(float part) => (look.Deck * (1 - part)).WithAlpha(look.Deck.A);
}
