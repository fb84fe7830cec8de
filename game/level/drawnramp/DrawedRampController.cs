namespace Game;

/// <summary>
/// The ramp in the level, which gets the shape that the player has drawn. It is a chain of segments, each attached to the end
/// of the previous one. The trigger that makes the vehicle take off moves to the end of the last segment.
/// </summary>
public sealed class DrawedRampController : Component
{
    /// <summary>Angle that stands for a missing segment of the ramp.</summary>
    public const float NoPiece = float.MinValue;

    private const float JumpDistance = 5;

    public int partsCount;

    /// <summary>Degrees added to a drawn angle to get the ramp's pitch.</summary>
    public float angleDiff;

    public Transform? jumpTriggerTrans;

    private bool inited;
    private Transform[] rampParts = [];
    private Renderer? firstRampRend;

    protected override void OnFirstFrame() => Init();

    private void Init()
    {
        if (inited)
            return;
        inited = true;
        if (jumpTriggerTrans == null)
            jumpTriggerTrans = Search.First<JumpTrigger>()?.Transform;
        var parts = new List<Transform> { Transform };
        while (parts.Count < partsCount && parts[^1].ChildCount > 0)
            parts.Add(parts[^1].Child(0));
        rampParts = [.. parts];
        firstRampRend = Get<Renderer>();
        for (var i = 0; i < rampParts.Length; i++)
            ShowPiece(i, false);
        EndRampAt(Transform.Position.Z);
    }

    /// <summary>Builds the ramp from the angle of each part in degrees, in the order drawn.</summary>
    public void InitRamp(ReadOnlySpan<float> angles)
    {
        Init();
        var end = Transform.Position.Z;
        for (var i = 0; i < angles.Length && i < rampParts.Length; i++)
        {
            var isThere = angles[i] != NoPiece;
            ShowPiece(i, isThere);
            if (!isThere)
                continue;
            rampParts[i].Rotation = Maths.FromEuler(-(angles[i] + angleDiff), 0, 0);
            end = Math.Max(end, rampParts[i].Position.Z);
        }
        EndRampAt(end);
    }

    // Hides the renderer of the first segment instead of deactivating its object, because all other segments are its children.
    private void ShowPiece(int index, bool shown)
    {
        if (index > 0)
            rampParts[index].Object.SetActive(shown);
        else if (firstRampRend != null)
            firstRampRend.Enabled = shown;
    }

    private void EndRampAt(float z)
    {
        if (jumpTriggerTrans != null)
            jumpTriggerTrans.Position = jumpTriggerTrans.Position with { Z = z + jumpTriggerTrans.Scale.Z * 0.5f + JumpDistance };
    }
}
