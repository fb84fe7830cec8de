namespace Game;

/// <summary>The tyre marks of a level: one mesh with a fixed number of points. New points overwrite the oldest.</summary>
public sealed class Skidmarks : Component
{
    private const int None = -1;

    private static Skidmarks? _instance;

    /// <summary>Maximum number of points of all marks together.</summary>
    public int maxMarks = 1024;

    /// <summary>Width of the tyre marks, in metres.</summary>
    public float markWidth = 0.275f;

    /// <summary>Height of the tyre marks above the ground, in metres. The gap prevents flickering.</summary>
    public float groundOffset = 0.02f;

    /// <summary>Minimum distance between two points of a mark, in metres.</summary>
    public float minDistance = 0.1f;
    public bool useFixedYPos;

    /// <summary>Height of all marks in metres, for flat ground.</summary>
    public float fixedYPos;

    /// <summary>Direction that the tyre marks face if the caller gives none. All scenes replace this default with straight up.</summary>
    public Vector3 defaultUp = -Vector3.UnitY;

    private MarkSection[] _ring = [];
    private Mesh _mesh = null!;
    private Vector3[] _vertices = [];
    private Color[] _colors = [];
    private Vector2[] _uvs = [];
    private int[] _triangles = [];
    private int _numMarks;
    private int _segments;
    private bool _updated;

    public static Skidmarks? Instance => SceneSingleton.Find(ref _instance);

    private struct MarkSection
    {
        public Vector3 pos;
        public Vector3 normal;
        public Vector3 posl;
        public Vector3 posr;
        public float intensity;
        public int lastIndex;
    }

    protected override void OnCreated()
    {
        _mesh = new Mesh("Skidmarks");
        if (Get<MeshRenderer>() is { } renderer)
            renderer.Mesh = _mesh;
        _ring = new MarkSection[maxMarks];
        MakeArrays();
    }

    private void MakeArrays()
    {
        _vertices = new Vector3[maxMarks * 4];
        _colors = new Color[maxMarks * 4];
        _uvs = new Vector2[maxMarks * 4];
        _triangles = new int[maxMarks * 6];
    }

    /// <summary>
    /// Adds a point to a wheel's tyre mark and connects it to the point with the given last index. If that index is -1, the point begins
    /// a new mark. Returns the new point's index.
    /// </summary>
    public int AddSkidMark(Vector3 pos, float intensity, int lastIndex)
    {
        if (lastIndex != None && lastIndex < _numMarks && IsDrawn(intensity)
            && Vector3.Distance(OnGround(pos, defaultUp), _ring[lastIndex % maxMarks].pos) < minDistance)
            return lastIndex;
        return AddSkidMark(pos, defaultUp, intensity, lastIndex);
    }

    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, int lastIndex)
    {
        if (!IsDrawn(intensity))
            return None;
        // If all marks have been cleared in the meantime, the wheel's last point no longer exists.
        if (lastIndex >= _numMarks)
            lastIndex = None;
        ref var mark = ref _ring[_numMarks % maxMarks];
        mark.pos = OnGround(pos, normal);
        mark.normal = normal;
        mark.intensity = Math.Min(intensity, 1);
        mark.lastIndex = lastIndex;
        if (lastIndex != None)
        {
            ref var last = ref _ring[lastIndex % maxMarks];
            var side = Maths.Normalise(Vector3.Cross(mark.pos - last.pos, normal)) * (markWidth / 2);
            mark.posl = mark.pos + side;
            mark.posr = mark.pos - side;
            if (last.lastIndex == None)
            {
                last.posl = mark.posl;
                last.posr = mark.posr;
            }
        }
        _updated = true;
        return _numMarks++;
    }

    private bool IsDrawn(float intensity) => intensity >= 0 && markWidth > 0;

    private Vector3 OnGround(Vector3 pos, Vector3 up)
    {
        if (useFixedYPos)
            pos.Y = fixedYPos;
        return pos + up * groundOffset;
    }

    public void ClearSkidmarks()
    {
        _numMarks = 0;
        _segments = 0;
        MakeArrays();
        _mesh.Clear();
    }

    protected override void FrameStep()
    {
        if (!_updated || markWidth <= 0)
            return;
        _updated = false;
        var segments = 0;
        for (var i = 0; i < _numMarks && i < maxMarks; i++)
        {
            ref var mark = ref _ring[i];
            if (mark.lastIndex == None || mark.lastIndex <= _numMarks - maxMarks)
                continue;
            WriteSegment(segments++, in _ring[mark.lastIndex % maxMarks], in mark);
        }
        // Clear the triangles that are left over from a longer mesh, so that they are not drawn.
        Array.Clear(_triangles, segments * 6, Math.Max(0, _segments - segments) * 6);
        _segments = segments;
        _mesh.Vertices = _vertices;
        _mesh.Colors = _colors;
        _mesh.TextureCoordinates = _uvs;
        _mesh.Triangles = _triangles;
    }

    private void WriteSegment(int segment, in MarkSection from, in MarkSection to)
    {
        var v = segment * 4;
        _vertices[v] = from.posl;
        _vertices[v + 1] = from.posr;
        _vertices[v + 2] = to.posl;
        _vertices[v + 3] = to.posr;
        _colors[v] = _colors[v + 1] = new Color(0, 0, 0, from.intensity);
        _colors[v + 2] = _colors[v + 3] = new Color(0, 0, 0, to.intensity);
        _uvs[v] = new Vector2(0, 0);
        _uvs[v + 1] = new Vector2(1, 0);
        _uvs[v + 2] = new Vector2(0, 1);
        _uvs[v + 3] = new Vector2(1, 1);
        var t = segment * 6;
        _triangles[t] = v;
        _triangles[t + 1] = v + 2;
        _triangles[t + 2] = v + 1;
        _triangles[t + 3] = v + 2;
        _triangles[t + 4] = v + 3;
        _triangles[t + 5] = v + 1;
    }
}
