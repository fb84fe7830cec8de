using System.Globalization;

namespace GameContent;

/// <summary>Tells below the outline what its broken bones have brought: to break them is good.</summary>
internal sealed class BoneSum : Component
{
    private UiText _amount = null!;
    private int _coins;

    public static void Put(SceneObject panel, Place place)
    {
        var sum = panel.Add<BoneSum>();
        sum._amount = Sheet.Sum(panel, place, 46);
        sum._amount.Object.Parent!.SetActive(false);
    }

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Add;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Add;

    private void Add(BoneTypes bone)
    {
        // As the number shows it that flies up.
        _coins += Maths.Round((GameManager.CoinsMultiplier + 1) * BoneMoney.Worth);
        _amount.Text = "+" + _coins.ToString(CultureInfo.InvariantCulture);
        _amount.Object.Parent!.SetActive(true);
    }
}
