namespace GameContent;

/// <summary>Who flies up and down is seen from aside, so that one sees how high he is and what comes next: he on the left, the target whole on the right.</summary>
internal sealed class FromSide : OwnView
{
    protected override Shot Seen { get; } = new(new(3.2f, 1.5f, -8.6f), new(0.6f, 0.8f, 4.5f), 66);

    protected override bool IsNow => RunView.DriverFlies;

    protected override bool IsCut => true;
}
