namespace Stage;

/// <summary>
/// Builds meshes with flat faces, each with its own colour. The brightness varies a little from face to face, but the same code always
/// gives the same mesh.
/// </summary>
public sealed partial class MeshBuilder
{
    private readonly ChanceSource _chance;
    private readonly List<(string Name, Func<Vector3, Vector3> Move)> _shapes = [];
    private readonly Stack<Matrix4x4> _places = new();
    private CornerLists? _corners;
    private Matrix4x4 _place = Matrix4x4.Identity;
    private bool _mirrored;

    public MeshBuilder(ulong seed = 1) => _chance = new ChanceSource(seed);

    /// <summary>Colour of everything that is added next.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>How much brightness varies between faces.</summary>
    public float Variation { get; set; } = 0.07f;

    /// <summary>Faces that point in this direction are left out, because no camera sees them.</summary>
    public Vector3 Unseen { get; set; }

    /// <summary>The box in which cameras can be. Faces that can't be seen from there are left out. Null keeps all faces.</summary>
    public Bounds? Eyes { get; set; }

    /// <summary>
    /// Whether to build a simpler mesh for objects that are far away: boxes have no slanted edges, and round shapes have fewer sides.
    /// </summary>
    public bool Coarse { get; set; }

    /// <summary>
    /// The normal for all faces that are added next, or null for their real normals. Grass, for example, uses the normal of the ground, so
    /// that both are equally bright.
    /// </summary>
    public Vector3? Lit { get; set; }

    /// <summary>How much lighter the bevels of boxes are than their sides.</summary>
    public float EdgeLight { get; set; }

    /// <summary>
    /// Bends the normals toward those of an egg-shaped surface, so that large flat panels are not evenly bright. Share tells how much, from
    /// 0 to 1.
    /// </summary>
    public (Vector3 Center, Vector3 Radii, float Share)? Bend { get; set; }

    /// <summary>Index of the material for everything that is added next.</summary>
    public int Slot { get; set; }

    /// <summary>The joint that moves everything that is added next. -1 for none.</summary>
    public int Joint { get; set; } = -1;

    /// <summary>
    /// A function that calculates the texture coordinates of a corner from its position before the transformation. If it is null, the
    /// texture coordinates are 0, except on ribbons.
    /// </summary>
    public Func<Vector3, Vector2>? TextureMap { get; set; }

    public int TriangleCount => Corners.Vertices.Count / 3;

    private CornerLists Corners => _corners ??= CornerLists.Take();

    /// <summary>The transformation applied to all shapes that are added next.</summary>
    public Matrix4x4 Place
    {
        get => _place;
        set
        {
            _place = value;
            _mirrored = value.GetDeterminant() < 0;
        }
    }

    /// <summary>Saves the current transformation. <see cref="Pop"/> restores it.</summary>
    public MeshBuilder Push()
    {
        _places.Push(_place);
        return this;
    }

    public MeshBuilder Pop()
    {
        Place = _places.Pop();
        return this;
    }

    public MeshBuilder Move(float x, float y, float z) => Move(new Vector3(x, y, z));

    public MeshBuilder Move(Vector3 by)
    {
        Place = Matrix4x4.CreateTranslation(by) * _place;
        return this;
    }

    /// <summary>Rotates everything that is added next, in degrees about each axis.</summary>
    public MeshBuilder Turn(float x, float y, float z)
    {
        Place = Matrix4x4.CreateFromQuaternion(Maths.FromEuler(x, y, z)) * _place;
        return this;
    }

    public MeshBuilder Scale(float x, float y, float z)
    {
        Place = Matrix4x4.CreateScale(x, y, z) * _place;
        return this;
    }

    public MeshBuilder Scale(float by) => Scale(by, by, by);

    /// <summary>Sets the colour and, if given, the material index of what is added next. Returns the builder for further calls.</summary>
    public MeshBuilder Paint(Color color, int? slot = null)
    {
        Color = color;
        Slot = slot ?? Slot;
        return this;
    }

    /// <summary>Sets the colour and, if given, the material index of what is added next. Returns the builder for further calls.</summary>
    public MeshBuilder Paint(string color, int? slot = null) => Paint(Color.Hex(color), slot);

    /// <summary>Adds a triangle. The corners are in clockwise order when seen from the front.</summary>
    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        Add(a, b, c, Shade());
        return this;
    }

    /// <summary>Adds a quad. The corners are in clockwise order when seen from the front.</summary>
    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var shade = Shade();
        Add(a, b, c, shade);
        Add(a, c, d, shade);
        return this;
    }

    private Color Shade()
    {
        var factor = 1 + _chance.Range(-Variation, Variation);
        return new Color(Color.R * factor, Color.G * factor, Color.B * factor, Color.A);
    }

    private void Add(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        if (_mirrored)
            (b, c) = (c, b);
        var pa = Vector3.Transform(a, _place);
        var pb = Vector3.Transform(b, _place);
        var pc = Vector3.Transform(c, _place);
        var normal = Vector3.Cross(pb - pa, pc - pa);
        var length = normal.Length();
        if (length < 1e-12f)
            return;
        normal /= length;
        if (Vector3.Dot(normal, Unseen) > 0.95f || Eyes is { } eyes && TurnsItsBack(normal, pa, eyes))
            return;
        normal = Lit ?? normal;
        // When a scene is built in advance, the build may pause here. Otherwise, large meshes such as woods and towns would delay a frame.
        if (Corners.Vertices.Count % 1024 < 3)
            Rehearsal.Pause();
        var slot = Corners.Slot(Slot);
        AddCorner(slot, a, pa, normal, color);
        AddCorner(slot, b, pb, normal, color);
        AddCorner(slot, c, pc, normal, color);
    }

    private static bool TurnsItsBack(Vector3 normal, Vector3 at, in Bounds eyes) =>
        Vector3.Dot(normal, eyes.Center - at) + Vector3.Dot(Vector3.Abs(normal), eyes.Extents) < 0;

    private void AddCorner(List<int> slot, Vector3 from, Vector3 position, Vector3 normal, Color color)
    {
        if (Bend is var (center, radii, share))
            normal = Maths.Normalise(Vector3.Lerp(normal, Maths.Normalise((position - center) / (radii * radii)), share));
        var corners = Corners;
        slot.Add(corners.Vertices.Count);
        corners.Vertices.Add(position);
        corners.Normals.Add(normal);
        corners.Colors.Add(color);
        if (TextureMap is { } map)
        {
            corners.Fill(corners.Coordinates, default);
            corners.Coordinates[^1] = map(from);
        }
        if (Joint < 0 && corners.Joints.Count == 0)
            return;
        corners.Fill(corners.Joints, JointWeights.Rigid(0));
        corners.Joints[^1] = JointWeights.Rigid(Math.Max(0, Joint));
    }

    private void Fill(ReadOnlySpan<Vector3> corners, Color color)
    {
        foreach (var (a, b, c) in PolygonOutline.Triangulate(corners))
            Add(corners[a], corners[b], corners[c], color);
    }

    /// <summary>
    /// Adds a flat convex face whose front is turned away from the given point. Its corners may go around in either direction.
    /// </summary>
    public MeshBuilder Face(Vector3 inside, params ReadOnlySpan<Vector3> corners)
    {
        Outward(inside, corners);
        return this;
    }

    /// <summary>Adds a flat rectangle that faces -z.</summary>
    public MeshBuilder Front(Vector3 middle, float width, float height)
    {
        var x = new Vector3(width / 2, 0, 0);
        var y = new Vector3(0, height / 2, 0);
        return Face(middle + Vector3.UnitZ, middle - x - y, middle + x - y, middle + x + y, middle - x + y);
    }

    private void Outward(Vector3 middle, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        var turned = Vector3.Dot(normal, corners[0] - middle) < 0;
        var shade = Shade();
        for (var i = 1; i + 1 < corners.Length; i++)
        {
            if (turned)
                Add(corners[0], corners[i + 1], corners[i], shade);
            else
                Add(corners[0], corners[i], corners[i + 1], shade);
        }
    }

    /// <summary>Adds another mesh at the current position, with its own colours and materials.</summary>
    public MeshBuilder Add(Mesh mesh)
    {
        if (Coarse)
            mesh = mesh.Far ?? mesh;
        var color = Color;
        var slot = Slot;
        var map = TextureMap;
        for (var part = 0; part < mesh.SlotCount; part++)
        {
            Slot = slot + part;
            var triangles = mesh.GetTriangles(part);
            for (var i = 0; i + 2 < triangles.Length; i += 3)
            {
                var a = triangles[i];
                var b = triangles[i + 1];
                var c = triangles[i + 2];
                var at = mesh.TextureCoordinates.Length > 0 ? mesh.TextureCoordinates : null;
                var corners = Corners;
                var first = Corners.Vertices.Count;
                TextureMap = null;
                Add(mesh.Vertices[a], mesh.Vertices[b], mesh.Vertices[c], mesh.Colors.Length > 0 ? mesh.Colors[a] : color);
                if (at is null || corners.Vertices.Count == first)
                    continue;
                corners.Fill(corners.Coordinates, default);
                corners.Coordinates[first] = at[a];
                corners.Coordinates[first + 1] = at[_mirrored ? c : b];
                corners.Coordinates[first + 2] = at[_mirrored ? b : c];
            }
        }
        Color = color;
        Slot = slot;
        TextureMap = map;
        return this;
    }

    /// <summary>Adds a blend shape, which deforms the finished mesh. The function returns how far a point moves at weight 100.</summary>
    public MeshBuilder Shape(string name, Func<Vector3, Vector3> move)
    {
        _shapes.Add((name, move));
        return this;
    }

    /// <summary>
    /// Builds a mesh and a simpler one that replaces it at a distance. The function is called for each of the two, to add their shapes.
    /// </summary>
    public Mesh Build(string name, Action<MeshBuilder> add)
    {
        var far = new MeshBuilder { Coarse = true, Variation = Variation, Unseen = Unseen, Eyes = Eyes, Bend = Bend };
        add(this);
        add(far);
        return Build(name, far);
    }

    /// <param name="far">Contains the simpler mesh that is drawn at a distance.</param>
    public Mesh Build(string name, MeshBuilder far)
    {
        var mesh = Build(name);
        mesh.Far = far.Build(name + " far");
        // Small objects are replaced by their simpler mesh at a shorter distance than large ones.
        mesh.FarFrom = Math.Min(mesh.FarFrom, 22 + 16 * mesh.Bounds.Extents.Length());
        return mesh;
    }

    /// <summary>Finishes the mesh. The builder is empty afterwards.</summary>
    public Mesh Build(string name)
    {
        var corners = Corners;
        var mesh = new Mesh(name)
        {
            Vertices = CornerLists.Copy(corners.Vertices),
            Normals = CornerLists.Copy(corners.Normals),
            Colors = CornerLists.Copy(corners.Colors),
        };
        if (corners.Coordinates.Count > 0)
        {
            corners.Fill(corners.Coordinates, default);
            mesh.TextureCoordinates = CornerLists.Copy(corners.Coordinates);
        }
        if (corners.Joints.Count > 0)
            mesh.Joints = CornerLists.Copy(corners.Joints);
        for (var i = 0; i < corners.Slots.Count; i++)
            mesh.SetTriangles(i, CornerLists.Copy(corners.Slots[i]));
        _corners = null;
        corners.GiveBack();
        foreach (var (shape, move) in _shapes)
            mesh.AddShape(shape, Array.ConvertAll(mesh.Vertices, point => move(point)));
        return mesh;
    }
}
