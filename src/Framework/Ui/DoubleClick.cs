namespace Framework.Ui;

/// <summary>For what takes back what it did when it is clicked again: of a double click only the first half counts.</summary>
internal struct DoubleClick
{
    private double? clickedAt;
    private bool isSecondHalf;

    public void Press() => isSecondHalf = World.Current.Ui.FirstMoment.IsTooSoon(clickedAt);

    /// <summary>The press ends as a click.</summary>
    /// <returns>Whether it counts.</returns>
    public bool Click()
    {
        if (isSecondHalf)
            return false;
        clickedAt = FirstMoment.Now;
        return true;
    }
}
