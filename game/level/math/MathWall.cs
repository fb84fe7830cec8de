using System.Globalization;

namespace Game;

/// <summary>One wall with a calculation on it.</summary>
public sealed class MathWall : Component
{
    /// <summary>The text on the wall. If none is set, the first text among the child objects is used.</summary>
    public TextMesh? wallIndicator;

    /// <summary>The wall's renderer. If none is set, the first renderer among the child objects is used.</summary>
    public Renderer? rend;

    private bool isInited;
    private bool isTriggered;
    private Action<MathMultiplierController.MathActionParams, Transform>? mathActionMethod;

    public MathMultiplierController.MathActionParams? mathActionParams { get; private set; }

    public Vector3 Pos => Transform.Position;

    public void Init(Action<MathMultiplierController.MathActionParams, Transform> handler)
    {
        if (isInited)
            return;
        isInited = true;
        mathActionMethod = handler;
        if (wallIndicator == null)
            wallIndicator = Below<TextMesh>(inactive: true);
        // Skip the renderers of texts, because only the wall itself is wanted.
        if (rend == null)
            rend = AllBelow<Renderer>(inactive: true).Find(static one => one is not TextMesh);
    }

    public void SetWall(MathMultiplierController.MathActionParams sum, Material? material)
    {
        mathActionParams = sum;
        wallIndicator.OrNone()?.Text = string.Format(CultureInfo.InvariantCulture, "{0}{1}", sum.mathActionSign, sum.mathValue);
        rend.OrNone()?.SharedMaterial = material;
    }

    protected override void TriggerBegan(Collider other)
    {
        // Only the vehicle triggers the wall, which works only once.
        if (isTriggered || other.Object.Layer != RearWheelDrive.CarLayerValue || mathActionParams is null)
            return;
        isTriggered = true;
        mathActionMethod?.Invoke(mathActionParams, other.Transform);
    }
}
