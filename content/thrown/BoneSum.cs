using System.Globalization;

namespace GameContent;

/// <summary>Tells below the outline what its broken bones have brought: to break them is good.</summary>
internal sealed class BoneSum : Component
{
    /// <summary>Small in its corner: he himself is what one looks at.</summary>
    private const float Size = 0.64f;

    private SceneObject _corner = null!;
    private UiText _amount = null!;
    private int _coins;

    /// <param name="corner">Of the screen: empty until a bone breaks.</param>
    public static void Put(SceneObject panel, SceneObject corner, Place place)
    {
        corner.Transform.LocalScale = default;
        var sum = panel.Add<BoneSum>();
        sum._corner = corner;
        sum._amount = Sheet.Sum(panel, place, 46);
        sum._amount.Object.Parent!.SetActive(false);
    }

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Add;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Add;

    private void Add(BoneTypes bone)
    {
        _corner.Transform.LocalScale = new Vector3(Size);
        // As the number shows it that flies up.
        _coins += Maths.Round((GameManager.CoinsMultiplier + 1) * BoneMoney.Worth);
        _amount.Text = "+" + _coins.ToString(CultureInfo.InvariantCulture);
        _amount.Object.Parent!.SetActive(true);
    }
}
