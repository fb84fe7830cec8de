namespace GameContent;

/// <summary>Draws on the deck of a ramp and along its edges. Places along it are counted in its pieces, from the back on.</summary>
/// <param name="marks">Takes what leads and flits past whoever drives there.</param>
/// <param name="half">Of the deck's width.</param>
internal sealed class RampPen(MeshBuilder mesh, MeshBuilder marks, Vector3[] line, float half, CourseLook look)
{
    public const float RailWidth = 0.55f;
    public const float RailHeight = 0.75f;

    private const float Lift = 0.03f;

    // In pieces.
    private const float ArrowLength = 1.1f;
    private const float ArrowThick = 0.65f;
    private const float ArrowLine = 0.2f;
    private const float LipLength = 0.4f;

    /// <summary>Metres from the middle to the broken lines: as those of the lane at the start.</summary>
    private const float Dash = 1.9f;

    public MeshBuilder Mesh => mesh;

    public CourseLook Look => look;

    public float Half => half;

    private float ArrowHalf => Math.Min(half / 2, 3.75f);

    public int Pieces => line.Length - 1;

    /// <summary>Above the middle of the rail.</summary>
    public Vector3 OnRail(int side, float at, float lift = RailHeight) => On(side * (half + RailWidth / 2), at, lift);

    /// <param name="x">To the right of the middle.</param>
    public Vector3 On(float x, float at, float lift = Lift)
    {
        var i = Math.Clamp((int)at, 0, line.Length - 2);
        return Vector3.Lerp(line[i], line[i + 1], at - i) + new Vector3(x, lift, 0);
    }

    /// <summary>Painted on one piece.</summary>
    public void Field(Color color, float left, float right, float from, float to, float lift = Lift) =>
        Field(mesh, color, left, right, from, to, lift);

    private void Field(MeshBuilder on, Color color, float left, float right, float from, float to, float lift) =>
        on.Paint(color).Quad(On(left, from, lift), On(left, to, lift), On(right, to, lift), On(right, from, lift));

    /// <summary>Painted over any number of pieces.</summary>
    public void Lane(Color color, float left, float right, float from, float to, float lift = Lift) =>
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

    /// <summary>Along a whole piece, from one place across to another.</summary>
    public void Track(Color color, int piece, float from, float to, float width, float lift = Lift)
    {
        var side = new Vector3(width / 2, 0, 0);
        var near = On(from, piece, lift);
        var far = On(to, piece + 1, lift);
        marks.Paint(color).Quad(near - side, far - side, far + side, near + side);
    }

    /// <summary>Points ahead, over the middle of the deck.</summary>
    public void Arrow(Color color, float at)
    {
        // Half as wide as the deck, if that is no field, and long: it lies flat, and is to be read from low behind a vehicle. One broad
        // line would be an empty wedge there.
        const float lift = 0.08f;
        var side = new Vector3(ArrowHalf, 0, 0);
        foreach (var from in (ReadOnlySpan<float>)[at, at + ArrowThick - ArrowLine])
        {
            var wing = On(0, from, lift);
            var end = On(0, from + ArrowLine, lift);
            var notch = On(0, from + ArrowLength, lift);
            var tip = On(0, from + ArrowLength + ArrowLine, lift);
            marks.Paint(color).Quad(notch, tip, end + side, wing + side).Quad(wing - side, end - side, tip, notch);
        }
    }

    /// <summary>All of the deck in a single colour, which is lighter toward its end.</summary>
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

    /// <summary>Nearly as wide as the deck, and each a single broad line.</summary>
    public void FarArrows(int from)
    {
        const int pitch = 12;
        const int length = 3;
        marks.Paint(Color.Lerp(look.Arrow, look.DeckLight, 0.15f).WithAlpha(look.Shines ? 0 : look.Arrow.A));
        // Piece by piece: the deck bends.
        for (var at = from; at + 2 * length < Pieces; at += pitch)
            for (var i = 0; i < length; i++)
                for (var row = 0; row < length; row++)
                {
                    marks.Quad(Spot(-1, i + 1, row), Spot(-1, i + 1, row + 1), Spot(-1, i, row + 1), Spot(-1, i, row));
                    marks.Quad(Spot(1, i, row), Spot(1, i, row + 1), Spot(1, i + 1, row + 1), Spot(1, i + 1, row));

                    Vector3 Spot(int side, int aside, int ahead) =>
                        On(side * half * 0.8f * aside / length, at + length - aside + ahead, 0.2f);
                }
    }

    /// <summary>Broken lines on both sides of the arrows, which flit past and run together at the end of the way.</summary>
    public void Dashes(Color color, int from)
    {
        const int pitch = 4;
        const float length = 2.8f;
        for (var i = from; i + length < Pieces; i += pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Lane(marks, color, side * Dash - 0.1f, side * Dash + 0.1f, i, i + length, 0.08f);
    }

    /// <summary>Slanted bars along both edges, where the deck would be bare right before the eye: there they rush by.</summary>
    public void Bars(Color color, int from)
    {
        const int pitch = 2;
        const float length = 0.7f;
        const float slant = 0.9f;
        const float lift = 0.08f;
        var inner = half * 0.66f;
        var outer = half * 0.94f;
        marks.Paint(color);
        for (var i = from; i + pitch < Pieces; i += pitch)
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

    /// <summary>Across the last metres, in the colours of the lip: whoever comes down sees where the deck ends.</summary>
    public void LipBand()
    {
        var marks = (int)half * 2 + 1;
        var cell = half * 2 / marks;
        for (var i = 0; i < marks; i++)
            Field(i % 2 == 0 ? look.LipGap : look.Lip, i * cell - half, (i + 1) * cell - half, Pieces - LipLength, Pieces, 0.1f);
    }

    /// <summary>A track of wheels over an arrow.</summary>
    public void OnArrow(Color color, float at, float x, float width)
    {
        const float lift = 0.09f;
        var left = x - width / 2;
        var right = x + width / 2;
        marks
            .Paint(color)
            .Quad(
                On(left, Foot(left), lift),
                On(left, Foot(left) + ArrowThick, lift),
                On(right, Foot(right) + ArrowThick, lift),
                On(right, Foot(right), lift)
            );

        float Foot(float side) => at + ArrowLength * (1 - Math.Abs(side) / ArrowHalf);
    }

    /// <summary>Along both edges.</summary>
    public void Edge(ReadOnlySpan<Vector2> section, Func<int, Color> colors)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Sweep(Array.ConvertAll(line, point => point + new Vector3(side * (half + RailWidth / 2), 0, 0)), section, true, colors);
    }

    /// <summary>
    /// Of what is painted on the deck: white right before the eye, in the shadow of a vehicle, would be a grey hole in it.
    /// </summary>
    public Color Mark => Color.Lerp(look.Arrow, look.DeckLight, 0.55f).WithAlpha(look.Arrow.A);

    /// <summary>The deck is in two tones, in turn.</summary>
    public Color Band(int piece) => piece / 3 % 2 == 0 ? look.Deck : look.DeckLight;

    /// <summary>The deck's colour where many have driven.</summary>
    public Color Worn(float part) => (look.Deck * (1 - part)).WithAlpha(look.Deck.A);
}
