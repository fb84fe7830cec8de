namespace Game;

/// <summary>A pad on the track with two rows of running lights. It accelerates the first vehicle that touches it.</summary>
public sealed class BoostScript : Component
{
    private const float LightStep = 0.3f;

    /// <summary>Factor by which the pad multiplies the vehicle's speed.</summary>
    public float powerFactor = 10;

    /// <summary>Minimum speed of a vehicle that leaves the pad, in metres per second.</summary>
    public float minVelocityMagnitude;
    public Color defaultColor;
    public Color highlightColor;
    public Material? defaultMat;
    public Renderer[] renderers1 = [];
    public Renderer[] renderers2 = [];
    public List<SceneObject> halos1 = [];
    public List<SceneObject> halos2 = [];
    public float animSpeed = 1;

    private Material? _highlightMat;

    protected override void OnCreated()
    {
        (defaultMat, _highlightMat) = SpeedPad.Paint(defaultMat, defaultColor, highlightColor, renderers1, renderers2);
        StartRoutine(RunLights(renderers1, halos1));
        StartRoutine(RunLights(renderers2, halos2));
    }

    private IEnumerator RunLights(Renderer[] row, List<SceneObject> halos)
    {
        var step = Wait.Seconds(LightStep * animSpeed);
        while (true)
        {
            SpeedPad.SetAll(row, defaultMat);
            foreach (var halo in halos)
                halo.OrNone()?.SetActive(false);
            yield return step;
            for (var i = 0; i < row.Length; i++)
            {
                row[i].OrNone()?.Material = _highlightMat;
                if (i < halos.Count)
                    halos[i].OrNone()?.SetActive(true);
                yield return step;
            }
        }
    }

    protected override void TriggerBegan(Collider other) => SpeedPad.Throw(this, other, powerFactor, minVelocityMagnitude);
}
