namespace Stage;

/// <summary>Draws thin lines on top of the image, for example the outlines of colliders. They look equally wide at any distance.</summary>
internal sealed class LinePass
{
    /// <summary>Width of a line as a fraction of its distance from the camera.</summary>
    private const float Width = 0.002f;

    /// <summary>For orthographic cameras, all lines are as wide as if they were this far from the camera.</summary>
    private const float FlatDistance = 20;

    private SoftVertex[] _corners = new SoftVertex[1024];
    private int _lines;
    private GpuVertices? _vertices;
    private int _life;
    private View _view;

    public Vector3 CameraPosition => _view.CameraPosition;

    public void Begin(in View view)
    {
        _view = view;
        _lines = 0;
    }

    public void Add(Vector3 a, Vector3 b, Color color)
    {
        if ((_lines + 1) * 4 > _corners.Length)
            Array.Resize(ref _corners, _corners.Length * 2);
        var packed = Texture.Pack(color);
        var sideA = Side(a, b - a);
        var sideB = Side(b, b - a);
        var to = _corners.AsSpan(_lines++ * 4, 4);
        to[0] = new SoftVertex { Position = a - sideA, Color = packed };
        to[1] = new SoftVertex { Position = a + sideA, Color = packed };
        to[2] = new SoftVertex { Position = b + sideB, Color = packed };
        to[3] = new SoftVertex { Position = b - sideB, Color = packed };
    }

    private Vector3 Side(Vector3 point, Vector3 direction)
    {
        var toCamera = _view.Orthographic ? _view.Forward : point - _view.CameraPosition;
        return Maths.Normalise(Vector3.Cross(direction, toCamera)) * (Width / 2 * (_view.Orthographic ? FlatDistance : toCamera.Length()));
    }

    public void Send(ProgramFeatures features)
    {
        if (_lines == 0)
            return;
        if (_vertices is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _vertices = new GpuVertices(SoftVertex.Size, SoftVertex.Parts);
        }
        _vertices.Write<SoftVertex>(_corners.AsSpan(0, _lines * 4));
        ProgramStore.Get(ShaderKind.Picture, 0, features & ProgramFeatures.Short).Program.Use();
        GpuCopies.Of((Texture?)null).Bind(MaterialProgram.MainUnit);
        Gpu.SetState(RenderState.Overlay);
        _vertices.DrawQuads(0, _lines);
    }
}
