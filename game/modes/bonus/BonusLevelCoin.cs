namespace Game;

/// <summary>A coin of a bonus level. Each coin pays more than the one before.</summary>
public sealed class BonusLevelCoin : Component
{
    private const int Step = 100;
    private const float OffsetStep = 20;

    private static readonly int AlphaId = Material.PropertyId("AlphaModifierText");
    private static readonly Vector3 s1 = Vector3.One;
    private static readonly Vector3 s2 = new(3);
    private static readonly Vector3 rotateSpeed = new(0, 180, 0);

    private static float rotationOffset;

    /// <summary>Material of a coin while it fades out.</summary>
    public Material? getCoinMaterial;

    private Renderer? _renderer;
    private Material? _fading;
    private bool pickup;
    private float alpha;

    /// <summary>Number of coins that the player has picked up in this scene.</summary>
    public static int coinsMultiplier { get; private set; }

    /// <summary>Coins earned in this run by pick-ups and by hits.</summary>
    public static int totalCoinsReward { get; private set; }

    public static void AddTotalCoins(int value) => totalCoinsReward = Amount.Of((long)totalCoinsReward + value);

    internal static void ResetTotals()
    {
        rotationOffset = 0;
        coinsMultiplier = 0;
        totalCoinsReward = 0;
    }

    protected override void OnFirstFrame()
    {
        _renderer = Get<Renderer>();
        rotationOffset += OffsetStep;
        Transform.Turn(0, rotationOffset, 0);
    }

    protected override void OnDestroyed() => ResetTotals();

    protected override void TriggerBegan(Collider other)
    {
        if (pickup)
            return;
        pickup = true;
        alpha = 1;
        if (_renderer != null && getCoinMaterial != null)
        {
            _renderer.Material = getCoinMaterial;
            _fading = _renderer.Material;
        }
        var reward = ++coinsMultiplier * Step;
        PointsManager.Instance?.ShowHitNotification(Transform.Position, reward, false);
        AddTotalCoins(reward);
    }

    protected override void FrameStep()
    {
        Transform.Turn(rotateSpeed * Time.RealDelta);
        if (!pickup)
            return;
        _fading.OrNone()?.SetFloat(AlphaId, alpha);
        Transform.LocalScale = Maths.Lerp(s2, s1, alpha);
        alpha -= Time.RealDelta;
        if (alpha < 0)
            Object.SetActive(false);
    }
}
