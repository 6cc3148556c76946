namespace Engine.Interface;

/// <summary>What a <see cref="RecyclingList"/> shows.</summary>
public interface IListData
{
    int GetNumberOfCells();

    /// <summary>Its length along the list.</summary>
    float GetCellViewSize(int dataIndex);

    /// <summary>A cell from <see cref="RecyclingList.TakeCell"/>, filled for this place.</summary>
    ListCell GetCellView(RecyclingList scroller, int dataIndex);
}
