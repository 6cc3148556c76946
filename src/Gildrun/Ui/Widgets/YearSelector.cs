namespace Gildrun.Ui;

/// <summary>Turns the pages of something that has one for each year.</summary>
public sealed class YearSelector : Component
{
    public KTRTMPButton previousYearButton = null!, nextYearButton = null!;
    public Label yearText = null!;

    int shownYear;

    /// <summary>Told the year to go to.</summary>
    public Action<int>? YearChosen { get; set; }

    public void Show(int year, int oldest, int newest)
    {
        shownYear = year;
        yearText.Text = year.ToString();
        (previousYearButton.Interactable, nextYearButton.Interactable) = (oldest < year, year < newest);
        previousYearButton.Object.Active = nextYearButton.Object.Active = oldest < newest;
    }

    protected override void OnCreated()
    {
        previousYearButton.Clicked.Add(() => YearChosen?.Invoke(shownYear - 1));
        nextYearButton.Clicked.Add(() => YearChosen?.Invoke(shownYear + 1));
    }
}
