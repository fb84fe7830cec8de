/*
 * Renders a mesh into pixels on the CPU. Of registers a sprite whose texture calls Paint when it
 * needs its pixels; Paint runs Draw, which turns the mesh, fits it to the picture and fills its
 * triangles into a depth and a colour buffer, and then Finish, which averages these down and adds
 * the outline. The buffers are never reset, so each instance serves for one picture only.
 */
using System.Runtime.CompilerServices;

namespace GameContent;

/// <summary>
/// Draws pictures of objects from their meshes, for buttons and lists. Each is drawn once, in plain light, and with the same dark outline
/// as the game's texts. The camera looks along +z.
/// </summary>
internal sealed class Portrait
{
    /// <summary>Side length of a picture in pixels.</summary>
    private const int Size = 192;

    /// <summary>Each pixel is the average of this many finer pixels in each direction.</summary>
    private const int Supersampling = 2;

    // Tells the runtime to optimise the loops that draw pictures already before their first call. They run only for a few milliseconds at
    // the start, so the runtime would optimise them too late.
    private const MethodImplOptions FastAtOnce = MethodImplOptions.AggressiveOptimization;

    /// <summary>
    /// Points from the object toward the light: from above, from the -x side and from the side of
    /// the camera.
    /// </summary>
    private static readonly Vector3 Light = Vector3.Normalize(new(-0.45f, 0.8f, -0.75f));
    private static readonly Color Ink = Palette.Navy;

    private readonly int _size;
    private readonly int _fineSize;
    private readonly int _outline;
    private readonly float[] _depth;
    private readonly Color[] _colors;

    /// <summary>
    /// At scale 1 the buffers are 384 x 384 for a picture of 192 x 192. The outline grows with the
    /// scale, so it keeps its proportion. A depth of float.MaxValue marks a sample that no triangle
    /// has covered, and Mix relies on that exact value.
    /// </summary>
    private Portrait(int scale)
    {
        _size = Size * scale;
        _outline = 5 * scale;
        _fineSize = _size * Supersampling;
        _depth = new float[_fineSize * _fineSize];
        _colors = new Color[_fineSize * _fineSize];
        Array.Fill(_depth, float.MaxValue);
    }

    /// <param name="scale">Factor for the size of the picture. Above 1 for pictures that fill the screen.</param>
    public static Sprite Of(string name, Vector3 euler, Action<MeshBuilder> build, int scale = 1) =>
        ContentStore.Shared(
            "portrait " + name,
            () =>
            {
                // The Lazy lets prepare and the pixel function share one mesh, whichever runs
                // first. The key holds only the name, not the angles, the scale or the build
                // function, so each different picture needs its own name.
                var mesh = new Lazy<Mesh>(() =>
                {
                    var builder = new MeshBuilder { Variation = 0 };
                    build(builder);
                    return builder.Build(name);
                });
                var size = Size * scale;
                return new Sprite(
                    new Texture(
                        size,
                        size,
                        () => new Portrait(scale).Paint(mesh.Value, Maths.FromEuler(euler)),
                        prepare: () => _ = mesh.Value
                    )
                    {
                        Name = "portrait " + name,
                    }
                );
            }
        );

    private Color[] Paint(Mesh mesh, Quaternion turn)
    {
        Draw(mesh, turn);
        return Finish();
    }

    private void Draw(Mesh mesh, Quaternion turn)
    {
        // ConvertAll makes a new array, so the scaling below does not change the vertices of the
        // mesh. The mesh must have at least one vertex.
        var points = Array.ConvertAll(mesh.Vertices, point => Vector3.Transform(point, turn));
        var low = points[0];
        var high = points[0];
        foreach (var point in points)
        {
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        // Leaves room for the outline and one more pixel on each side. At scale 1 this is 384 - 2
        // * 2 * 6 = 360 fine pixels for the larger of width and height, so the proportions are
        // kept.
        var scale = (_fineSize - 2 * Supersampling * (_outline + 1)) / Math.Max(high.X - low.X, high.Y - low.Y);
        var middle = (low + high) / 2;
        for (var i = 0; i < points.Length; i++)
            points[i] = (points[i] - middle) * scale + new Vector3(_fineSize / 2f, _fineSize / 2f, 0);
        var colors = mesh.Colors;
        for (var slot = 0; slot < mesh.SlotCount; slot++)
        {
            var corners = mesh.GetTriangles(slot);
            for (var i = 0; i < corners.Length; i += 3)
                Fill(points[corners[i]], points[corners[i + 1]], points[corners[i + 2]], colors[corners[i]]);
        }
    }

    [MethodImpl(FastAtOnce)]
    private void Fill(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        // This is twice the signed area. Its sign depends on the winding and cancels out in u and
        // v, so triangles are drawn from both sides. Slivers are skipped because dividing by
        // almost 0 would give useless weights.
        var area = Cross(a, b, c);
        if (Math.Abs(area) < 0.01f)
            return;
        var lit = Lit(color, Vector3.Cross(b - a, c - a));
        var (left, right) = Span(a.X, b.X, c.X);
        var (bottom, top) = Span(a.Y, b.Y, c.Y);
        for (var y = bottom; y <= top; y++)
        {
            for (var x = left; x <= right; x++)
            {
                var at = new Vector3(x + 0.5f, y + 0.5f, 0);
                // u is the weight of b and v that of c. For a (0, 0), b (4, 0) and c (0, 4), area
                // is 16, and the point (1.5, 0.5) gets u = 6 / 16 and v = 2 / 16, so it is inside.
                var u = Cross(a, at, c) / area;
                var v = Cross(a, b, at) / area;
                if (u < 0 || v < 0 || u + v > 1)
                    continue;
                var depth = a.Z + (b.Z - a.Z) * u + (c.Z - a.Z) * v;
                // Smaller depths are nearer, as the camera looks along +z. At equal depth, the
                // triangle drawn first stays.
                ref var nearest = ref _depth[y * _fineSize + x];
                if (depth >= nearest)
                    continue;
                nearest = depth;
                _colors[y * _fineSize + x] = lit;
            }
        }
    }

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    /// <summary>
    /// Gives the range of pixels that three coordinates cover, clamped to the buffer so that Fill
    /// cannot index outside it.
    /// </summary>
    private (int From, int To) Span(float a, float b, float c) => (
        Math.Max(0, (int)Math.Min(a, Math.Min(b, c))),
        Math.Min(_fineSize - 1, (int)Math.Max(a, Math.Max(b, c))));

    private static Color Lit(Color color, Vector3 normal)
    {
        // Turns the normal toward the camera, so the brightness does not depend on the winding.
        normal = Vector3.Normalize(normal.Z > 0 ? -normal : normal);
        // The factor runs from 0.72 in shade to 1.2 in full light, which is why the channels are
        // clamped afterwards.
        var light = 0.72f + 0.48f * Math.Max(0, Vector3.Dot(normal, Light));
        return new Color(Maths.Clamp01(color.R * light), Maths.Clamp01(color.G * light), Maths.Clamp01(color.B * light));
    }

    [MethodImpl(FastAtOnce)]
    private Color[] Finish()
    {
        var covered = new float[_size * _size];
        var mixed = new Color[_size * _size];
        for (var y = 0; y < _size; y++)
            for (var x = 0; x < _size; x++)
                (covered[y * _size + x], mixed[y * _size + x]) = Mix(x, y);
        var around = Widen(covered);
        // Where coverage is partial, the object's colour blends into the ink and not into
        // transparency. Pixels that only the widened area reaches become pure ink.
        for (var i = 0; i < covered.Length; i++)
            mixed[i] = Color.Lerp(Ink, mixed[i], covered[i]).WithAlpha(around[i]);
        return mixed;
    }

    /// <summary>How much of a pixel the object covers, from 0 to 1, and its colour there.</summary>
    [MethodImpl(FastAtOnce)]
    private (float Share, Color Color) Mix(int x, int y)
    {
        var sum = Vector3.Zero;
        var count = 0;
        for (var i = 0; i < Supersampling * Supersampling; i++)
        {
            // Visits the fine pixels row by row. Pixel (3, 1) reads columns 6 and 7 of rows 2 and
            // 3.
            var at = (y * Supersampling + i / Supersampling) * _fineSize + x * Supersampling + i % Supersampling;
            if (_depth[at] == float.MaxValue)
                continue;
            sum += new Vector3(_colors[at].R, _colors[at].G, _colors[at].B);
            count++;
        }
        // Only covered samples count, so the empty ones do not darken an edge. The maximum avoids
        // dividing by 0 where there are none.
        sum /= Math.Max(1, count);
        return ((float)count / (Supersampling * Supersampling), new Color(sum.X, sum.Y, sum.Z));
    }

    /// <summary>Widens the covered area on all sides by the width of the outline.</summary>
    [MethodImpl(FastAtOnce)]
    private float[] Widen(float[] covered)
    {
        var widened = new float[covered.Length];
        for (var dy = -_outline; dy <= _outline; dy++)
        {
            // Half the width of a circle at this row, which gives round corners. With an outline
            // of 5, it is 5 at dy = 0, 4 at dy = 3 and 0 at dy = 5.
            var reach = (int)MathF.Round(MathF.Sqrt(_outline * _outline - dy * dy));
            // The limits keep both y and y + dy inside the picture.
            for (var y = Math.Max(0, -dy); y < Math.Min(_size, _size - dy); y++)
            {
                for (var x = 0; x < _size; x++)
                {
                    var share = covered[(y + dy) * _size + x];
                    if (share <= 0)
                        continue;
                    // Only pixels at an edge extend the covered area.
                    var isInner =
                        x > 0 && x < _size - 1 && covered[(y + dy) * _size + x - 1] >= share && covered[(y + dy) * _size + x + 1] >= share;
                    var (from, to) = isInner ? (x, x) : (Math.Max(0, x - reach), Math.Min(_size - 1, x + reach));
                    // Takes the largest share instead of a sum, so overlapping contributions never
                    // exceed 1 and soft edges stay soft.
                    for (var i = from; i <= to; i++)
                        widened[y * _size + i] = Math.Max(widened[y * _size + i], share);
                }
            }
        }
        return widened;
    }
}
