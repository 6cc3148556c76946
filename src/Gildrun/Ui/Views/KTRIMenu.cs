namespace Gildrun.Ui;

/// <summary>A menu screen.</summary>
public interface KTRIMenu : KTRIPresentableUIView;
