/*
 * Draws a mesh after up to two deformations: Form adds the blend shapes to the vertices on the
 * processor, and MeasureJoints finds one matrix per joint for the bending. Form keeps its result
 * until a weight, the mesh or the mesh's revision changes. Place runs Form, sets the placement
 * and, for a bent mesh, fills the rows that JointRows returns. JointRows, HasOwnForm and OwnCopy
 * only read that state, so Place has to come before them.
 */
namespace Stage;

/// <summary>
/// Draws a mesh that can be bent by joints and deformed by blend shapes. The weights of blend shapes are in percent and can exceed 100.
/// </summary>
public sealed class SkinnedMeshRenderer : MeshKind
{
    /// <summary>
    /// Joints from this index on get no matrix, and BakePositions leaves out their share.
    /// </summary>
    public const int MaxJoints = 64;

    private Transform?[] _joints = [];
    private float[] _weights = [];
    private Matrix4x4[] _jointMatrices = [];
    private Vector4[] _rows = [];

    // Vertex positions after blend shapes have been applied.
    private Vector3[] _formed = [];
    private Vector3[] _normals = [];
    private Bounds _formedBounds;
    private Mesh? _formedFrom;
    private int _formedRevision;
    private bool _formedStale = true;
    /// <summary>
    /// True if a weight is not 0. While it is false, the formed arrays may be outdated and the
    /// mesh's own vertices count.
    /// </summary>
    private bool _hasForm;

    private GpuMesh? _copy;
    /// <summary>
    /// Set by Form when it runs again and cleared by OwnCopy, so that vertices are uploaded only
    /// after a change.
    /// </summary>
    private bool _copyStale = true;

    /// <summary>The joints, in the order of the mesh's bind poses.</summary>
    public Transform?[] Joints
    {
        get => [.. _joints];
        set => _joints = [.. value];
    }

    /// <summary>Returns the weight of the blend shape with this index, or 0 if the mesh does not have it.</summary>
    public float GetWeight(int shape) => shape >= 0 && shape < _weights.Length ? _weights[shape] : 0;

    public void SetWeight(int shape, float weight)
    {
        var count = Mesh?.ShapeCount ?? 0;
        if (shape < 0 || shape >= count)
            return;
        // The array grows only when a weight is set. It can be shorter or longer than the shape
        // list of the current mesh, so loops over it check both lengths.
        if (_weights.Length < count)
            Array.Resize(ref _weights, count);
        // Setting the same weight again keeps the formed vertices valid and avoids calculating
        // them anew.
        if (_weights[shape] == weight)
            return;
        _weights[shape] = weight;
        _formedStale = true;
    }

    public SkinnedMeshRenderer Show(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
        return this;
    }

    /// <summary>
    /// Connects the mesh with the objects that bend it. At the first call for a mesh, their current pose becomes the one in which the mesh
    /// is not bent.
    /// </summary>
    public void Bind(params Transform[] joints)
    {
        _joints = [.. joints];
        // The bind poses belong to the mesh, so a mesh that already has them keeps them, even if
        // another renderer binds it.
        if (Mesh is not { BindPoses.Length: 0 } mesh)
            return;
        mesh.BindPoses = Array.ConvertAll(joints, joint =>
        {
            // Leads from the mesh through the world into the space of the joint. Multiplied by the
            // joint's unchanged world matrix, it gives this object's world matrix, so nothing
            // bends. With the object at x = 2 and the joint at x = 5 the pose shifts by -3; when
            // the joint moves to 6, the mesh origin follows to 3.
            Matrix4x4.Invert(joint.WorldMatrix, out var back);
            return Transform.WorldMatrix * back;
        });
    }

    /// <summary>Returns the positions of all vertices as they are drawn now, relative to this object and without its scale.</summary>
    public Vector3[] BakePositions()
    {
        if (Mesh is not { } mesh)
            return [];
        Form(mesh);
        // Copies the positions, because the loop below overwrites them and must not change the
        // mesh or the kept form.
        var result = (_hasForm ? _formed : mesh.Vertices).ToArray();
        if (!IsBent(mesh))
            return result;
        MeasureJoints(mesh);
        var transform = Transform;
        for (var i = 0; i < result.Length; i++)
        {
            var joint = mesh.Joints[i];
            var point = result[i];
            // The weights are not normalised: if they add up to 0.5, the point ends halfway to the
            // world's origin.
            var world = Part(joint.Joint0, joint.Weight0) + Part(joint.Joint1, joint.Weight1)
                + Part(joint.Joint2, joint.Weight2) + Part(joint.Joint3, joint.Weight3);
            result[i] = transform.ToLocal(world);

            Vector3 Part(int at, float weight) =>
                weight == 0 || at >= _jointMatrices.Length ? default : Vector3.Transform(point, _jointMatrices[at]) * weight;
        }
        return result;
    }

    /// <summary>
    /// Bending needs joints, bind poses and one joint entry per vertex. Otherwise the mesh is drawn
    /// rigidly with this object's matrix.
    /// </summary>
    private bool IsBent(Mesh mesh) =>
        _joints.Length > 0 && mesh.BindPoses.Length > 0 && mesh.Joints.Length == mesh.VertexCount;

    /// <summary>
    /// Finds the transformation from the mesh to the world for each joint. A part whose joint is missing follows this object.
    /// </summary>
    private void MeasureJoints(Mesh mesh)
    {
        var count = Math.Min(mesh.BindPoses.Length, MaxJoints);
        if (_jointMatrices.Length != count)
            _jointMatrices = new Matrix4x4[count];
        for (var i = 0; i < count; i++)
            _jointMatrices[i] = i < _joints.Length && _joints[i].OrNone() is { } joint
                ? mesh.BindPoses[i] * joint.WorldRef
                : Transform.WorldRef;
    }

    /// <summary>Deforms the mesh by its blend shapes and calculates the new normals.</summary>
    private void Form(Mesh mesh)
    {
        // A change to the mesh is only noticed here if it also changes the revision.
        if (!_formedStale && ReferenceEquals(_formedFrom, mesh) && _formedRevision == mesh.Revision)
            return;
        _formedStale = false;
        _formedFrom = mesh;
        _formedRevision = mesh.Revision;
        _copyStale = true;
        _hasForm = false;
        for (var i = 0; i < _weights.Length && i < mesh.ShapeCount; i++)
            _hasForm |= _weights[i] != 0;
        if (!_hasForm)
            return;
        var count = mesh.VertexCount;
        // The arrays have exactly one entry per vertex, because the bounds and BakePositions use
        // them whole.
        if (_formed.Length != count)
        {
            _formed = new Vector3[count];
            _normals = new Vector3[count];
        }
        mesh.Vertices.CopyTo(_formed, 0);
        for (var i = 0; i < _weights.Length && i < mesh.ShapeCount; i++)
        {
            // A weight of 150 gives 1.5 times the movement of the shape. The movements of several
            // shapes add up.
            var share = _weights[i] / 100;
            if (share == 0)
                continue;
            var moves = mesh.Shapes[i].Moves;
            for (var j = 0; j < count && j < moves.Length; j++)
                _formed[j] += moves[j] * share;
        }
        mesh.MeasureNormals(_formed, _normals);
        _formedBounds = Mesh.BoundsOf(_formed);
    }

    public override Bounds Bounds
    {
        get
        {
            if (Mesh is not { } mesh || !IsBent(mesh))
                return base.Bounds;
            MeasureJoints(mesh);
            return BentBounds(mesh);
        }
    }

    /// <summary>
    /// Merges the transformed box of each joint's part, which avoids bending every vertex.
    /// MeasureJoints must run first. Without any part the result is an empty box at this object's
    /// position.
    /// </summary>
    private Bounds BentBounds(Mesh mesh)
    {
        var parts = mesh.JointBounds;
        Bounds? all = null;
        for (var i = 0; i < parts.Length && i < _jointMatrices.Length; i++)
        {
            if (parts[i] is not { } part)
                continue;
            var box = part.Transform(_jointMatrices[i]);
            if (all is { } sum)
            {
                sum.Grow(box);
                all = sum;
            }
            else
            {
                all = box;
            }
        }
        return all ?? new Bounds(Transform.Position, Vector3.Zero);
    }

    private protected override Bounds LocalBounds(Mesh mesh)
    {
        Form(mesh);
        return _hasForm ? _formedBounds : mesh.Bounds;
    }

    internal override void Place(Mesh mesh)
    {
        Form(mesh);
        if (!IsBent(mesh))
        {
            Placement.Set(Owner.Transform.WorldRef, _hasForm ? _formedBounds : mesh.Bounds);
            return;
        }
        MeasureJoints(mesh);
        // The joint matrices already lead into the world. Any other matrix than the identity would
        // move the mesh a second time.
        Placement.Set(Matrix4x4.Identity, BentBounds(mesh));
        if (_rows.Length != _jointMatrices.Length * 3)
            _rows = new Vector4[_jointMatrices.Length * 3];
        for (var i = 0; i < _jointMatrices.Length; i++)
        {
            ref readonly var matrix = ref _jointMatrices[i];
            // Each row holds one column of the matrix, so its dot product with (x, y, z, 1) gives
            // one world coordinate. A shift by 5 along x makes the first row (1, 0, 0, 5). The
            // fourth column is left out, as it is constant without perspective.
            _rows[i * 3] = new Vector4(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
            _rows[i * 3 + 1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
            _rows[i * 3 + 2] = new Vector4(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
        }
    }

    internal override ReadOnlySpan<Vector4> JointRows => Mesh is { } mesh && IsBent(mesh) ? _rows : default;

    internal override bool HasOwnForm => _hasForm;

    internal override GpuMesh? OwnCopy
    {
        get
        {
            if (!_hasForm || Mesh is not { } mesh)
                return null;
            // A copy that is no longer alive cannot be updated, so a new one is written in full.
            if (_copy is { IsAlive: false })
                _copy = null;
            if (_copy is null)
            {
                _copy = new GpuMesh(often: true);
                GpuCopies.Write(_copy, mesh, _formed, _normals);
            }
            else if (_copyStale)
            {
                GpuCopies.WriteVertices(_copy, mesh, _formed, _normals);
            }
            _copyStale = false;
            return _copy;
        }
    }

    /// <summary>
    /// Frees the own copy. OwnCopy creates another when it is next needed.
    /// </summary>
    internal override void Left()
    {
        base.Left();
        _copy?.Dispose();
        _copy = null;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SkinnedMeshRenderer)original;
        // Copies the array, so that later weight changes in one renderer do not reach the other.
        _weights = [.. other._weights];
        _joints = Array.ConvertAll(other._joints, map.Of);
    }
}
