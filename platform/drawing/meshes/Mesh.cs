namespace Stage;

/// <summary>
/// A 3D shape made of triangles. After changing an array of the mesh, assign it to its property again. Otherwise the change isn't noticed.
/// </summary>
public sealed class Mesh : EngineObject
{
    private readonly List<int[]> _slots = [];
    private readonly List<BlendShape> _shapes = [];
    private Vector3[] _vertices = [];
    private Vector3[] _normals = [];
    private Color[] _colors = [];
    private Vector2[] _coordinates = [];
    private JointWeights[] _joints = [];
    private Matrix4x4[] _bindPoses = [];
    private Bounds _bounds;
    private bool _boundsKnown;
    private Bounds?[]? _jointBounds;
    private int _jointBoundsRevision;

    public Mesh(string name = "") => Name = name;

    internal int Revision { get; private set; }

    private static int _lastNumber;

    /// <summary>Unique number of the mesh, used for sorting.</summary>
    internal readonly int Number = ++_lastNumber;

    internal GpuMesh? GpuCopy;

    internal int CopiedRevision;
    internal double LastDrawn;

    /// <summary>A simpler mesh that is drawn in place of this one at a distance and for shadows. It uses the same materials.</summary>
    public Mesh? Far { get; set; }

    /// <summary>From this distance on, in metres, the simpler mesh <see cref="Far"/> is drawn.</summary>
    public float FarFrom { get; set; } = 60;

    /// <summary>Whether <see cref="Far"/> is drawn at any distance when the graphics quality is low.</summary>
    public bool IsFarWhenPlain { get; set; }

    public int VertexCount => _vertices.Length;

    public int SlotCount => _slots.Count;

    public int TriangleCount
    {
        get
        {
            var count = 0;
            foreach (var slot in _slots)
                count += slot.Length / 3;
            return count;
        }
    }

    public Vector3[] Vertices
    {
        get => _vertices;
        set
        {
            _vertices = value;
            _boundsKnown = false;
            Revision++;
        }
    }

    public Vector3[] Normals
    {
        get => _normals;
        set
        {
            _normals = value;
            Revision++;
        }
    }

    public Color[] Colors
    {
        get => _colors;
        set
        {
            _colors = value;
            Revision++;
        }
    }

    public Vector2[] TextureCoordinates
    {
        get => _coordinates;
        set
        {
            _coordinates = value;
            Revision++;
        }
    }

    public JointWeights[] Joints
    {
        get => _joints;
        set
        {
            _joints = value;
            Revision++;
        }
    }

    /// <summary>
    /// For each joint, the transformation from the mesh's local space to that of the joint, in the pose in which the mesh was built.
    /// </summary>
    public Matrix4x4[] BindPoses
    {
        get => _bindPoses;
        set
        {
            _bindPoses = value;
            Revision++;
        }
    }

    /// <summary>The triangles that use the first material. Setting them removes the triangles of all other materials.</summary>
    public int[] Triangles
    {
        get => _slots.Count == 0 ? [] : _slots[0];
        set
        {
            _slots.Clear();
            _slots.Add(value);
            Revision++;
        }
    }

    public int[] GetTriangles(int slot) => slot >= 0 && slot < _slots.Count ? _slots[slot] : [];

    /// <summary>
    /// Sets the triangles that use the material with this index. Each has three vertex indices, clockwise when seen from the front.
    /// </summary>
    public void SetTriangles(int slot, int[] triangles)
    {
        while (_slots.Count <= slot)
            _slots.Add([]);
        _slots[slot] = triangles;
        Revision++;
    }

    public Bounds Bounds
    {
        get
        {
            if (!_boundsKnown)
                MeasureBounds();
            return _bounds;
        }
        set
        {
            _bounds = value;
            _boundsKnown = true;
        }
    }

    /// <summary>The bounding box of the vertices that each joint moves. Null for a joint that moves none.</summary>
    internal Bounds?[] JointBounds
    {
        get
        {
            if (_jointBounds is not null && _jointBoundsRevision == Revision)
                return _jointBounds;
            _jointBoundsRevision = Revision;
            _jointBounds = new Bounds?[_bindPoses.Length];
            for (var i = 0; i < _vertices.Length && i < _joints.Length; i++)
            {
                var joint = _joints[i];
                Add(joint.Joint0, joint.Weight0, _vertices[i]);
                Add(joint.Joint1, joint.Weight1, _vertices[i]);
                Add(joint.Joint2, joint.Weight2, _vertices[i]);
                Add(joint.Joint3, joint.Weight3, _vertices[i]);
            }
            return _jointBounds;

            void Add(int joint, float weight, Vector3 point)
            {
                if (weight <= 0 || joint >= _jointBounds.Length)
                    return;
                var box = _jointBounds[joint] ?? new Bounds(point, Vector3.Zero);
                box.Grow(point);
                _jointBounds[joint] = box;
            }
        }
    }

    public void MeasureBounds()
    {
        _boundsKnown = true;
        _bounds = BoundsOf(_vertices);
    }

    internal static Bounds BoundsOf(ReadOnlySpan<Vector3> points)
    {
        if (points.Length == 0)
            return default;
        var min = points[0];
        var max = points[0];
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }
        return Bounds.Between(min, max);
    }

    internal void MeasureNormals(ReadOnlySpan<Vector3> vertices, Span<Vector3> normals)
    {
        normals.Clear();
        foreach (var triangles in _slots)
        {
            for (var i = 0; i + 2 < triangles.Length; i += 3)
            {
                var a = triangles[i];
                var b = triangles[i + 1];
                var c = triangles[i + 2];
                var normal = Vector3.Cross(vertices[b] - vertices[a], vertices[c] - vertices[a]);
                normals[a] += normal;
                normals[b] += normal;
                normals[c] += normal;
            }
        }
        for (var i = 0; i < normals.Length; i++)
        {
            var length = normals[i].Length();
            normals[i] = length > 0 ? normals[i] / length : Vector3.UnitY;
        }
    }

    public int ShapeCount => _shapes.Count;

    public IReadOnlyList<BlendShape> Shapes => _shapes;

    public void AddShape(string name, Vector3[] moves)
    {
        _shapes.Add(new BlendShape(name, moves));
        Revision++;
    }

    /// <summary>Returns the index of the blend shape with this name, or -1 if there is none.</summary>
    public int ShapeIndex(string name) => _shapes.FindIndex(shape => shape.Name == name);

    public void Clear()
    {
        _vertices = _normals = [];
        _colors = [];
        _coordinates = [];
        _joints = [];
        _bindPoses = [];
        _slots.Clear();
        _shapes.Clear();
        _boundsKnown = false;
        Revision++;
    }

    internal override void Released()
    {
        GpuCopies.Free(this);
        RenderWorld.Changed();
    }
}
